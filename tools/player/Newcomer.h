// A player who has never seen the game: does what a lesson asks for, taps the button that leads on, cooks, and picks
// the next level on the map. Taps only what can be seen and reached.
#pragma once

#include <functional>
#include <optional>
#include <set>
#include <string>
#include <string_view>

#include "Cook.h"
#include "core/rules/Boosters.h"

class GameManage;
class Hand;
class PreLevelBoost;
struct Restaurant;

class Newcomer {
public:
    Newcomer(const Skill& skill, Hand& hand) : skill_(skill), hand_(hand) {}

    void Play(float seconds);  // so much time has passed

    float curiosity = 0;  // how often something else is tapped than what leads on, or the way back is tried
    int level = 1;        // the level that the player wants to play; 0: the player has seen enough
    int losses = 0;       // how often that level was lost so far
    const Restaurant* night = nullptr;   // wants its night shift first
    const Restaurant* stroll = nullptr;  // wants to shop at this restaurant first
    bool shops = true;  // for upgrades, decoration and boosters, before a level; else only where a lesson asks for it
    bool isEager = false;                                  // for decoration: doesn't save for the kitchen
    bool isTired = false;                                  // cooks slowly, and spends nothing on winning
    bool isOutOfHearts = false;                            // the game has said so
    std::function<void(std::string_view what)> beforeTap;  // outside of cooking
    std::function<void(const Object& button)> tapped;      // on purpose

private:
    bool Stray();
    bool Learn();
    bool GiveUp();
    bool Shop();
    bool Decorate();
    bool TapIfInReach(const Object& button, std::string_view what);
    bool Prepare();
    bool NeedsHelp() const;
    bool Treat();
    bool GoOn();
    bool Wants(const Object& button) const;
    bool Collect();
    void ChooseEvening();
    bool Approach(const Object& thing, std::string_view what);
    void Swipe(float way);
    void Tap(Vec2 at, std::string_view what);

    const Skill& skill_;
    Hand& hand_;
    std::optional<Cook> cook_;
    Ref<GameManage> kitchen_;
    Ref<PreLevelBoost> booster_;  // the booster that is to come along
    std::set<Booster> helped_;    // those used in this evening that are too dear for a second time
    std::optional<Vec2> finger_;  // where the finger is down
    float swipedAt_ = 0;          // where something lay that had to come into reach
    float wait_ = 1;              // until the next look around
    bool isFree_ = false;         // no lesson, no popup: the kitchen or the map are the player's
    bool knowsToWait_ = false;    // has broken off a task once, and lost its time
    std::string wanted_;          // the last tap that was no refusal
    int refusals_ = 0;            // how often the player has refused since wanted_ was new
};
