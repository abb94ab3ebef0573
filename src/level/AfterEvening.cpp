/*
 * Notes during the result what the evening has earned, and shows it later, when the caller asks.
 * The flags in due carry this from one to the other, and each show function clears its flag as it
 * reads it, so a request is used up even if no popup opens.
 */
#include "level/AfterEvening.h"

#include "ads/AdsController.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/state/SettingsList.h"
#include "core/support/SkeletonIRVExample.h"
#include "events/gifts/Rating.h"
#include "numbers/MenuController.h"
#include "store/IAPControler.h"
#include "store/StarterPackControler.h"

namespace {
bool IsTimeToRate(int wins) {
    // With counters of 3 and 5, wins 3 and 6 are due, then 11, 16 and so on.
    const int first = MenuController::RateCounter1();
    const bool isTime =
        wins <= 2 * first ? wins % first == 0 : (wins - 2 * first) % MenuController::RateCounter2() == 0;
    return isTime && wins > 0 && !Rating::HasRated() && SettingsList::Text("CanRate_") == "YES";
}
}  // namespace

void AfterEvening::showRateCouter(int wins) {
    if (SkeletonIRVExample::HasInternet() && IsTimeToRate(wins)) due->hasRate = true;
}

bool AfterEvening::showRateStand() {
    if (!std::exchange(due->hasRate, false) || !Rating::MayAsk()) return false;
    SceneHandle::Open("Prefab/Rating");
    return true;
}

void AfterEvening::showSbrOrAds(int indexGameOver) {
    if (StarterPackControler::isBought.IsThere() || indexGameOver < 1) return;
    // The advertisement goes first: with counters of 3 and 2, the sixth lost level brings it,
    // while the second and fourth note the starter pack.
    if (indexGameOver % MenuController::AdsCounter() == 0) {
        AdsController::ShowAdIntertitial();
        return;
    }
    if (indexGameOver % MenuController::SPCounter() == 0 && SkeletonIRVExample::HasInternet())
        due->hasStaterPack = IAPControler::IsReady();
}

bool AfterEvening::showStarterPack() {
    if (!std::exchange(due->hasStaterPack, false)) return false;
    SoundManager::SoundButtonClick();
    return due->sawStarterPack = StarterPackControler::ShowSPScale();
}
