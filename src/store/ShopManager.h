// The store popup: four tabs, a sale that moves on every six hours, and a free gift every day.
#pragma once

#include <array>

#include "core/rules/Boosters.h"
#include "core/rules/Reasons.h"
#include "core/storage/Stored.h"
#include "core/wallet/TimerHeart.h"
#include "engine/stage/Announcement.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class BoostShopControler;
class IAPInfo;
class Image;
class Text;

class ShopManager final : public Popup {
public:
    static inline Ref<ShopManager> intance;

    // The kind of purchase that was made while the store was open: when it closes, the map shows the hearts that came
    // with it.
    static constexpr auto& iapBuyType = TimerHeart::iapBuyType;
    static inline Announcement<> closedWithHearts;

    // Levels won since the store's daily present became due.
    static inline Stored<int> totalWinLevel{"total_win_level_daily_rewad", PreferenceKey::Travels};

    struct Tab {
        Ref<Object> page;
        Ref<Object> chosen;  // how the tab looks while its page is shown
        Ref<Object> news;
    };
    std::array<Tab, 4> tabs;  // in the order of IAP_TAB
    Ref<IAPInfo> iapInfo;
    Ref<BoostShopControler> boostShopController;

    Object& boosters = object["panelObject/Page1"];
    Ref<Object> btnRotationalSale = boosters["btnRotationalSale"];
    Ref<Object> runningSale = boosters["Sale"];  // in place of btnRotationalSale, while a sale runs
    Ref<Image> iconSale = Drawn(boosters["Sale/iconSale"]);
    Ref<Text> txtTimeSale = Words(boosters["Sale/txtTimeSale"]);

    Object& gift = object["panelObject/Page2"];
    Ref<Text> txtGift = Words(gift["txtGift"]);  // what the gift waits for
    Ref<Object> btnDailyReward = gift["btnClaim"];
    Ref<Text> txtTimeGift = Words(gift["Wait/txtTimeGift"]);  // how long the gift still takes
    Ref<Text> txtWins = Words(gift["Wins/txtWins"]);
    Ref<Image> barWins = Drawn(gift["Wins/Fill"]);

    void ActiveShop();
    void SetActiveLayout(IAP_TAB tab);
    void SpeakOfCoins(bool coins = true);  // lets the page for gems tell how coins are earned, or gems again
    void OnClickRotationScaleBtn();
    void OnClickDailyRewardBtn();

    void OnEnable() override;

private:
    void BeginSale();  // begins a new sale, if one is due
    void Tick();
    void ShowSale();
    void ShowGift();
    void WhenClosing() override;
    void WhenClosed() override;
};
