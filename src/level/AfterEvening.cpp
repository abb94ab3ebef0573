#include "level/AfterEvening.h"

#include "ads/AdsController.h"
#include "core/screen/SceneHandle.h"
#include "core/state/Pen.h"
#include "core/storage/PlayerProgress.h"
#include "core/support/SkeletonIRVExample.h"
#include "engine/store/Preferences.h"
#include "events/gifts/Rating.h"
#include "numbers/MenuController.h"
#include "store/IAPControler.h"
#include "store/StarterPackControler.h"

void AfterEvening::showRateCouter(int NumberSBR) {
    if (!SkeletonIRVExample::HasInternet()) return;
    const int first = MenuController::RateCounter1();
    const bool isEarly = NumberSBR <= 2 * first;
    const bool isTime =
        isEarly ? NumberSBR % first == 0 : (NumberSBR - 2 * first) % MenuController::RateCounter2() == 0;
    const bool mayAsk = !Rating::HasRated() && Preferences::GetString("CanRate_") == "YES";
    if (!mayAsk || !isTime || NumberSBR < 1) return showSbrOrAds(PlayerProgress::evenings);
    Pen<LevelRun>.hasRate = true;
}

bool AfterEvening::showRateStand() {
    if (!std::exchange(Pen<LevelRun>.hasRate, false) || !Rating::MayAsk()) return false;
    if (Preferences::GetString("RateSystem") != "OFF") {
        NativeReviewRequest::RequestReview();
        return false;
    }
    SceneHandle::Open("Prefab/Rating");
    return true;
}

void AfterEvening::showSbrOrAds(int indexGameOver) {
    if (StarterPackControler::isBought.IsThere() || indexGameOver < 1) return;
    if (indexGameOver % MenuController::AdsCounter() == 0) {
        AdsController::ShowAdIntertitial();
        return;
    }
    if (indexGameOver % MenuController::SPCounter() == 0 && SkeletonIRVExample::HasInternet())
        Pen<LevelRun>.hasStaterPack = IAPControler::IsReady();
}
