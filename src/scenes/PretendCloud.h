// A cloud that lives in this program's memory, and has forgotten everything when the game ends.
#pragma once

#include <map>

#include "online/GPGS_CloudSave.h"
#include "ui/popups/Notice.h"

// Keeps saved games in a map. Signing in always succeeds, and reading and writing work without it.
class PretendCloud final : public GPGS_CloudSave {
public:
    std::map<std::string, std::string> savedGames;

    bool IsSignedIn() const override { return isSignedIn_; }
    void SignIn(Answer<bool> isSignedIn) override { isSignedIn(isSignedIn_ = true); }

    std::string Read(std::string_view name) override {
        const auto found = savedGames.find(std::string(name));
        // An unknown name reads as empty text, just like a game that was saved empty.
        return found == savedGames.end() ? "" : found->second;
    }
    bool Write(std::string_view name, const std::string& text) override {
        savedGames[std::string(name)] = text;
        return true;
    }

    void showUI() override {
        std::string names;
        // Lists the names in the map's sorted order, one to a line: "a" and "b" give two lines,
        // and no games give "-".
        for (const auto& game : savedGames) names.append(names.empty() ? "" : "\n").append(game.first);
        ShowNotice(names.empty() ? "-" : names);
    }

private:
    bool isSignedIn_ = false;
};
