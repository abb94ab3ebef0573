/*
 * Drives the store popup: it shows one tab's page at a time and redraws the sale, the gift and the
 * gem page twice a second by the real clock. Countdowns and newly due offers thus appear without
 * any event. What is due is asked of DailyRewardManager each time; the click handlers ask again
 * before they act, then redraw their part at once.
 */
#include "store/ShopManager.h"

#include <fmt/format.h>

#include <algorithm>

#include "ads/AdsController.h"
#include "ads/EventLog.h"
#include "core/screen/Layer.h"
#include "core/sound/SoundManager.h"
#include "core/storage/TimeUtils.h"
#include "core/support/NameOf.h"
#include "engine/store/Chance.h"
#include "store/BoostShopControler.h"
#include "store/DailyRewardManager.h"
#include "store/IAPControler.h"
#include "store/IAPInfo.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/UIManager.h"

namespace {
std::string Countdown(double seconds) { return TimeUtils::Countdown(std::max(seconds, 0.0)); }
}  // namespace

void ShopManager::OnEnable() {
    intance = *this;
    Popup::OnEnable();
    Every(0.5f, 0.5f, &ShopManager::Tick, Clock::Real);
}

// Clears the kind of purchase, so that WhenClosed announces hearts only for something bought after
// this call.
void ShopManager::ActiveShop() {
    EventLog::Add(NameOf(*IAPControler::IAP_eventState));
    iapBuyType = IAP_BUY_TYPE::NONE;
    object.ToFront();
}

// A tab outside the array is ignored, a negative one too, as it becomes a huge size_t. Every
// change of tab returns the texts to gems, so SpeakOfCoins has to be called after this, not
// before.
void ShopManager::SetActiveLayout(IAP_TAB tab) {
    const auto chosen = static_cast<std::size_t>(tab);
    if (chosen >= tabs.size()) return;
    for (std::size_t i = 0; i < tabs.size(); ++i) {
        tabs[i].page->Show(i == chosen);
        tabs[i].chosen->Show(i == chosen);
    }
    SpeakOfCoins(false);
    if (tab == IAP_TAB::TAB_BOOST) BeginSale();
    // Without this, the page could show old values for up to half a second.
    Tick();
}

// Where nothing is sold for money, the page for gems tells how gems are earned. This lets it tell how coins are earned,
// or speak of gems again. Where there is a store for money, coins lie on the same shelves as gems, and nothing changes.
void ShopManager::SpeakOfCoins(bool coins) {
    // With a store for money this turns false whatever was asked, and the code below simply sets
    // the gem texts again.
    coins = coins && !IAPControler::IsReady();
    const char* money = coins ? "interface/icons/coin" : "interface/icons/gem";
    Object& tab = (*panelObject)["Tab0"];
    tab["Money"].GetOrAdd<Image>().Show(money);
    Translate::SetTextItem(tab["txtTab"].Get<Text>(), coins ? "coins" : "gems");
    for (const Ref<Object>& note : iapInfo->notes) {
        Translate::SetTextItem((*note)["txtNote"].Get<Text>(), coins ? "coins-are-earned" : "nothing-sold");
        for (const auto& [i, way] : note->Numbered("Way")) way.get()["Money"].GetOrAdd<Image>().Show(money);
        (*note)["Way1"].Show(!coins);  // trophies bring no coins
        (*note)["Way3"].Show(coins);
    }
}

void ShopManager::Tick() {
    ShowSale();
    ShowGift();
    iapInfo->SetData();
}

void ShopManager::ShowSale() {
    const double left = DailyRewardManager::deltaTimeRotationalSale();
    const bool isDue = DailyRewardManager::HasRotationalSale();
    tabs[static_cast<std::size_t>(IAP_TAB::TAB_BOOST)].news->Show(isDue);
    btnRotationalSale->Show(isDue);
    runningSale->Show(left > 0);
    txtTimeSale->Show(Countdown(left));
    const auto onSale = DailyRewardManager::OnSale();
    iconSale->Show(onSale ? About(*onSale).Icon() : "interface/icons/clock");
    boostShopController->OnInitDataItem();
}

void ShopManager::OnClickRotationScaleBtn() {
    EventLog::Add("rotational_sale_clicked");
    BeginSale();
}

// Both the boost tab and the sale button come here, so the check for a due sale stands here and
// not with the callers.
void ShopManager::BeginSale() {
    if (!DailyRewardManager::HasRotationalSale()) return;
    DailyRewardManager::BeginSale();
    ShowSale();
}

// The gift is in one of three states: ready to claim, waiting for time to pass, or, with no time
// left to wait, still short of wins. The button, the countdown and the bar of wins each belong to
// one of them.
void ShopManager::ShowGift() {
    constexpr int kWins = DailyRewardManager::kWins;
    const double left = DailyRewardManager::deltaTimeDailyReward();
    const bool isDue = DailyRewardManager::HasDailyReward();
    // Wins may go on past the goal; the clamp keeps the text and the bar from overshooting.
    const int wins = std::clamp<int>(totalWinLevel, 0, kWins);
    tabs[static_cast<std::size_t>(IAP_TAB::TAB_FREE)].news->Show(isDue);
    txtGift->Show(LocalizationText::GetText(isDue ? "gift-ready" : left > 0 ? "gift-tomorrow" : "gift-needs-wins"));
    btnDailyReward->Show(isDue);
    txtTimeGift->object.Parent()->Show(left > 0);
    txtTimeGift->Show(Countdown(left));
    txtWins->object.Parent()->Show(!isDue && left <= 0);
    txtWins->Show(fmt::format("{}/{}", wins, kWins));
    // The cast keeps the fraction; whole-number division would leave the bar empty until the last
    // win.
    barWins->fill = static_cast<float>(wins) / kWins;
}

// A gift uses up both conditions: the wait begins again and the wins return to 0. Its box hangs on
// the popup's parent, so destroying the store doesn't take the box with it.
void ShopManager::OnClickDailyRewardBtn() {
    if (IsClosing() || !DailyRewardManager::HasDailyReward()) return;
    TimeUtils::OnGetTimeDailyRewardIAP().Begin();
    totalWinLevel = 0;
    const ModelReward reward = DailyRewardManager::GiftFor(Chance::Range(0, 100));
    UIManager::Instance().CreateGiftBoxAutoDestroy(*object.Parent(), reward, Why::StoreGift, Layer::Anywhere);
    ShowGift();
}

// The store stops being reachable through intance as soon as it starts to close, while its object
// lives on until WhenClosed.
void ShopManager::WhenClosing() { intance = nullptr; }

void ShopManager::WhenClosed() {
    if (iapBuyType != IAP_BUY_TYPE::NONE) closedWithHearts();
    AdsController::ShowAdIntertitial();
    object.Destroy();
}
