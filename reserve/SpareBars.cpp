/*
 * Passes progress and purse numbers on to the bars, and starts the waits for new hearts and for
 * the next video. The progress calls need a living TopBar; onUpdateCoinGem and ResetHeart need a
 * living TopBarMap.
 */
#include "reserve/SpareBars.h"

#include <algorithm>

#include "ads/NextVideo.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "level/TopBar.h"
#include "ui/bar/TopBarMap.h"

void SpareBars::updateProgressGem() {
    // A negative count is stored as 0, not merely shown so.
    Current_Gems = std::max(Current_Gems, 0);
    TopBar::instance->ShowProgress(Current_Gems);
}

void SpareBars::updateProgressHeart() { TopBar::instance->ShowProgress(Current_Heart); }

void SpareBars::onUpdateCoinGem(int coin, int gem) {
    TopBarMap::instance->ShowWithout(std::max(coin, 0), std::max(gem, 0));
}

void SpareBars::ResetHeart(float seconds) {
    TopBarMap::instance->After(seconds, [] { Purse::Change({.hearts = GameConstan::maxHeart()}, Why::Makers); });
}

void SpareBars::saveTimeAds() {
    // A test setting of 5 gives 0.5 minutes, so 30 seconds; otherwise the default of 5 minutes
    // gives 300.
    const double minutes = GameSetting._isTestMode ? GameSetting.timeDelayWatchAds * 0.1 : _timeAds;
    NextVideo.Begin(WallClock::Now() + 60 * minutes);
}
