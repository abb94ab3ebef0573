/*
 * Takes two ways to a popup: the store and the notices go through the live SceneHandle, while the
 * others are copied from a template onto a canvas that is found by name. Without the scene, canvas
 * or template that its way needs, no popup appears.
 */
#include "core/screen/PopupRoutes.h"

#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Stage.h"
#include "engine/stage/Template.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/store/WallClock.h"

void PopupRoutes::OnShowShop(IAP_TAB iapTab, const std::function<void()>& callBack) const {
    // This return skips callBack; without a live scene, in contrast, callBack still runs although
    // no store opens.
    if (SkeletonIRVExample::IsStoreCutOff()) return showNoInternetPopup();
    if (SceneHandle::live) SceneHandle::live->OnShowShop(iapTab);
    if (callBack) callBack();
}

void PopupRoutes::BuyBoost() const { ShopShow(); }

void PopupRoutes::ShowConfirmIAP(bool isNotEnoughWhisks) const {
    Log::Info("ShowConfirmIAP true");
    if (!SceneHandle::live) return;
    SceneHandle::live->OnShowConfirmIAP(isNotEnoughWhisks);
    PlaySoundOf(&SoundManager::Sound_Not_Enough);
}

void PopupRoutes::showNoInternetPopup() const {
    if (SceneHandle::live) SceneHandle::live->OnShowNoInternet();
}

Object* PopupRoutes::Open(std::string_view path, std::string_view parent, float high) {
    Object* canvas = Stage::Find(parent);
    const Template* popup = Template::Find(path);
    return canvas && popup ? &popup->Copy(*canvas, {0, high}) : nullptr;
}

void PopupRoutes::ShowSPScale() const { OpenStarterPack(true); }
void PopupRoutes::ShowSPTruot() const { OpenStarterPack(false); }

void PopupRoutes::OpenStarterPack(bool popsUp) {
    if (Preferences::HasKey("is_buy_starter_pack")) return;
    GameSetting.isScalePopup = popsUp;
    // Open() may return null, so the copy is named only if there is one.
    if (Object* pack = Open("Prefab/StarterPack", "Canvas", popsUp ? 0.0f : 781.0f)) pack->name = "StarterPack";
}

bool PopupRoutes::ShowAdIntertitial(LocationAds) const {
    constexpr int minLevelShowInterstitial = 5;
    // Both must hold: level 5 or higher is open, and keyBuyedIAP isn't 1.
    return GameConstan::GetLevelOpen() >= minLevelShowInterstitial && Preferences::GetInt("keyBuyedIAP") != 1;
}

void PopupRoutes::SavetimeShowAds() const {
    const DateTime now = WallClock::Now();
    // In minutes, from 1440 at midnight down to 1 at 23:59: 21:30 gives 1440 - 1260 - 30 = 150.
    const int untilMidnight = 24 * 60 - 60 * now.hour - now.minute;
    if (SceneHandle::live) SceneHandle::live->saveTimeAdsOnMap(::GameConstan._isTestMode ? 1 : untilMidnight);
}
