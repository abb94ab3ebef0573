// Lets the player see what Purse::Give has paid for goals, trophies and daily presents.
#pragma once

#include <string_view>

#include "engine/stage/Object.h"

namespace Payout {
enum class Money : unsigned char { Coins, Gems };
std::string_view IconOf(Money money);

// A few coins or gems fly to the bar at the top, which stays above the popup's shade until they are there.
void FlyToPurse(const Object& from, Money money, int amount);
// Lets "x5" rise from there, and fade.
void Float(const Object& from, Money money, int amount, float rise);
void Stars(const Object& at);
void Confetti(const Object& at);
void SweepConfetti();  // fades the confetti that still falls, so that the player can read

// Shows "12/20" on a bar that is filled as far.
void ShowCount(Object& bar, int count, int needed);
// Lets a stamp come down on something that is done.
void Stamp(Object& stamp);
// Shows the red note on a button or a tab: how many things wait behind it.
void ShowNote(Object& note, int waiting);
}  // namespace Payout

// Keeps the number on a red note true while the clock changes it.
class WaitingNote final : public Component {
public:
    WaitingNote(Object& note, int (*count)()) : note_(note), count_(count) {}
    void OnStart() override { Every(0, 0.5f, &WaitingNote::Look, Clock::Real); }

private:
    void Look() { Payout::ShowNote(*note_, count_()); }

    Ref<Object> note_;
    int (*count_)();
};
