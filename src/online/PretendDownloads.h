// A pretend download service: three kitchens and the game's numbers come over its line, some seconds each. In the
// middle of the second kitchen the line breaks off, and is down for a while.
#pragma once

#include <array>

#include "online/Downloads.h"

class PretendDownloads final : public Downloads {
public:
    static constexpr std::array kKitchens{GameSupport::CAKE_SHOP, GameSupport::MEXICAN, GameSupport::DONUT};

    std::span<const GameSupport::RESTAURANT_NAME> Kitchens() const override { return kKitchens; }
    int NewestNumbers() const override;
    void Fetch(const std::string& what, std::function<void(float part)> hasCome, Answer<std::string> found) override;
    void Read(const Restaurant& kitchen, Answer<bool> isRead) override;

private:
    double upAgain_ = 0;  // when the line is up again; 0: it hasn't broken off yet
};
