// A line for tests: it remembers what was asked for, and brings it when the test says so, or at once.
#pragma once

#include "online/Downloads.h"

class PretendLine final : public Downloads {
public:
    static PretendLine& PlugIn() {
        const auto line = std::make_shared<PretendLine>();
        service = line;
        return *line;
    }

    std::vector<GameSupport::RESTAURANT_NAME> kitchens;
    std::function<std::string(const std::string&)> brings;  // none: the test does
    std::string asked;
    bool isSound = true;

    void Bring(const std::string& file) { std::exchange(found_, {})(file); }
    void HasCome(float part) const { hasCome_(part); }

    std::span<const GameSupport::RESTAURANT_NAME> Kitchens() const override { return kitchens; }
    int NewestNumbers() const override { return 7; }
    void Fetch(const std::string& what, std::function<void(float part)> hasCome, Answer<std::string> found) override {
        asked += what + " ";
        if (brings) return found(brings(what));
        hasCome_ = std::move(hasCome);
        found_ = std::move(found);
    }
    void Read(const Restaurant&, Answer<bool> isRead) override { isRead(isSound); }

private:
    std::function<void(float)> hasCome_;
    Answer<std::string> found_;
};
