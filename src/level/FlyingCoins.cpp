/*
 * Keeps one sum of coins under way, shared by all flying things, and subtracts it from those
 * earned.
 */
#include "level/FlyingCoins.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "level/LevelNews.h"

int FlyingCoins::Seen() { return std::max(GameSetting.Current_Coins - flying_, 0); }

const char* FlyingCoins::Picture() { return GameSetting.isEndlessLv ? "night/point" : "parts/coin"; }

void FlyingCoins::OnCreate() {
    flying_ += coins_;
    LevelNews::Ending.Listen(*this, [this] { Land(); });
}

void FlyingCoins::Land() {
    if (coins_ == 0) return;
    // Emptying coins_ keeps OnDestroy from subtracting them again.
    flying_ -= std::exchange(coins_, 0);
    Landed();
}
