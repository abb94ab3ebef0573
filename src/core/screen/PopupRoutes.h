// Opens the popups that many screens ask for, wherever the player is, and says when an advertisement may be shown.
//
//     GameSetting.OnShowShop(IAP_TAB::TAB_BOOST);
#pragma once

#include <functional>
#include <string_view>

#include "core/rules/Reasons.h"

class Object;

struct PopupRoutes {
    // The store, or the notice that there is no network. The callback doesn't wait for the store to close.
    void OnShowShop(IAP_TAB iapTab, const std::function<void()>& callBack = {}) const;
    void ShopShow() const { OnShowShop(IAP_TAB::TAB_GEM); }
    void gemPopupShow() const { ShopShow(); }
    void coinsPopupShow() const { ShopShow(); }
    void BoostShopShow() const { OnShowShop(IAP_TAB::TAB_BOOST); }
    void OnShowBundleTab() const { OnShowShop(IAP_TAB::TAB_BUNDLES); }
    void BuyBoost() const;
    void ShowConfirmIAP(bool isNotEnoughWhisks) const;  // asks whether to buy gems
    void showNoInternetPopup() const;

    void ShowSPScale() const;  // the starter pack pops up
    void ShowSPTruot() const;  // it slides in from above
    void RatingShow() const { Open("Prefab/Rating"); }
    void ShowRewardRate() const { Open("Prefab/RewardRate"); }
    void NoAdsShow() const { Open("Prefab/NoAdsPopup"); }
    void showPopupEarn() const { Open("Prefab/ComeBackPopup"); }
    void ShowPopupNoRewardAds1() const { showPopupEarn(); }
    void ShowBuyHeart() const { Open("Prefab/gamePlay/BuyHeart"); }
    void ShowLostHeart() const { Open("Prefab/gamePlay/LostHeart", "Canvas/Panel"); }
    void ShowGameLost() const { Open("Prefab/gamePlay/GameLose", "Canvas", -25); }

    bool ShowAdIntertitial(LocationAds localtionShow) const;
    void SavetimeShowAds() const;  // no more free videos on the map today

private:
    static void OpenStarterPack(bool popsUp);
    static Object* Open(std::string_view path, std::string_view parent = "Canvas", float high = 0);
};
