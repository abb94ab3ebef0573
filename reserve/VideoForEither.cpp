/*
 * Shows the promised reward, pays it once on closing, and then lets the level go on.
 */
#include "reserve/VideoForEither.h"

#include <utility>

#include "boosters/BuyHeart.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "map/WatchAd.h"

void watchVideoForEarn::OnStart() {
    // Taking the promise also clears it, so the next video pays a gem unless a heart is promised
    // again.
    isHeart_ = std::exchange(isHeartReward, false);
    Show(isHeart_ ? "heart" : "gem", 1);
}

void watchVideoForEarn::ClosedPopup() {
    if (IsClosing()) return;
    Close();
    if (isHeart_) Purse::Give({.hearts = 1}, Why::Video);
    else reward1Gem::GiveGem();
    BuyHeart::GoOnWithLevel();
}
