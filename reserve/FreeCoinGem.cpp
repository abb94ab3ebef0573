/*
 * Thanks the player for visiting a page or connecting an account. Visit opens the page, and Thank
 * passes the reward to RewardPopUp with a flag and a note for the logs, then switches the row's
 * button off. The amounts come from one database row, and coinChoose, which is static, picks the
 * column for the pages and the currency to show.
 */
#include "reserve/FreeCoinGem.h"

#include "ads/MyFirebaseTracking.h"
#include "ads/ShowRewardedVideoScript.h"
#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/storage/GameDatabase.h"
#include "core/support/Links.h"
#include "engine/picture/Image.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/text/Text.h"
#include "engine/touch/Button.h"
#include "engine/touch/Rows.h"
#include "online/ChangeLogHelper.h"
#include "online/DataLoginUtils.h"
#include "reserve/RewardPopUp.h"
#include "ui/account/UILoginController.h"
#include "ui/popups/UIManager.h"

namespace {
constexpr const char* kConnected = "RewardConnect";

// Indexed by FreeCoinGem::Page, as are addresses and pageRows, so all of them must keep one order.
// Photos, the third, takes the flag "Twitter" and the Instagram columns.
constexpr struct {
    const char* flag;
    const char* desc;
    const char* gems;
    const char* coins;
} kPages[] = {
    {"LikeFB", "Like_Facebook", "LikeGems", "LikeCoins"},
    {"Pinterest", "Follow_Pinterest", "PinterestGems", "PinterestCoins"},
    {"Twitter", "Follow_Instagram", "InstagramGems", "InstagramCoins"},
};

int Thanks(const char* column) {
    const auto row = FindRow("RewardFreeCoinGem", "Level", 1);
    return row ? row->Int(column) : 0;
}
int ThanksFor(std::size_t page) { return Thanks(FreeCoinGem::coinChoose ? kPages[page].coins : kPages[page].gems); }
// Once the key is stored the thanks are 0, which hides the amount in the row and keeps
// showPopupLogin from opening again.
int ThanksForAccount() { return Preferences::HasKey(kConnected) ? 0 : Thanks("ConnectGems"); }
// Relies on the order of LOGIN_TYPE: whatever comes after DEVICE counts as an account.
bool HasAccount() { return DataLoginUtils::SyncLoginType() > LOGIN_TYPE::DEVICE; }

void ShowAmount(Object& row, int amount) {
    row["Icon"].GetOrAdd<Image>().Show(FreeCoinGem::coinChoose ? "interface/icons/coin" : "interface/icons/gem");
    row["txtAmount"].GetOrAdd<Text>().Show(amount);
    for (const char* part : {"Icon", "txtAmount"}) row[part].Show(amount > 0);
}
}  // namespace

void FreeCoinGem::OnEnable() {
    Popup::OnEnable();
    intance = *this;
    for (std::size_t page = 0; page < pageRows.size(); ++page) {
        pageRows[page]->Show(!addresses[page].empty());
        // A page whose flag is already in the preferences comes up with its button off.
        SetUsable((*pageRows[page])["btnGo"], !Preferences::HasKey(kPages[page].flag));
    }
    if (HasAccount()) UpdateConnectBtnState();
}

void FreeCoinGem::OnStart() {
    ChooseFreeGem();
    const auto thank = [this] {
        UpdateConnectBtnState();
        showPopupLogin();
    };
    UILoginController::loggedIn.Listen(*this, thank);
}

void FreeCoinGem::Choose(bool coins) {
    coinChoose = coins;
    tapGem->GetOrAdd<Image>().Show(coins ? "store/tab" : "store/tab-on");
    tapCoin->GetOrAdd<Image>().Show(coins ? "store/tab-on" : "store/tab");
    // The account is thanked in gems alone, so the coin tab leaves its row out.
    connectRow->Show(Account::service && !coins);
    ShowAmount(*connectRow, ThanksForAccount());
    for (std::size_t page = 0; page < pageRows.size(); ++page) ShowAmount(*pageRows[page], ThanksFor(page));
    PutInRows(*rows, {.gap = {0, 10}, .isCentred = true});
}

void FreeCoinGem::SetUsable(Object& button, bool isUsable) {
    button.GetOrAdd<Button>().interactable = isUsable;
    button.GetOrAdd<Image>().Show(isUsable ? "interface/parts/button-small-blue" : "interface/parts/button-small-off");
    button["Arrow"].Show(isUsable);
    button["Checkmark"].Show(!isUsable);
}

void FreeCoinGem::Visit(Page page) {
    if (!Links::Open(addresses[page])) return PopUpMS->Show();
    // Like is not thanked here: the mark waits for OnAway to report that the player is back.
    if (page == Like) {
        Log::Info("Opening page");
        fbPageOpened_ = true;
        return;
    }
    // The button goes off before the second has passed, so another tap can't start another thanks.
    DisableButton((*pageRows[page])["btnGo"]);
    After(
        1, [this, page] { Thank(page); }, Clock::Real);
}

void FreeCoinGem::OnAway(bool isAway) {
    // Going away returns before the exchange and keeps the mark. Coming back reads and clears it
    // at once, so one visit brings one thanks.
    if (isAway || !std::exchange(fbPageOpened_, false)) return;
    Log::Info("rewarding");
    Thank(Like);
}

void FreeCoinGem::Thank(Page page) {
    // Amount and currency are captured now, so a change of tab before the note runs doesn't alter
    // what is logged.
    const auto note = [page, amount = ThanksFor(page), isCoin = coinChoose] {
        const char* desc = kPages[page].desc;
        // Coins are tracked except for Like, and never reach the change log. In gems, thanks of 0
        // are logged for Like only.
        if (isCoin && page != Like) MyFirebaseTracking::CoinChange(EVENT_COIN::SOCIAL_NETWORK_REWARD, desc, {}, amount);
        if (isCoin || (amount <= 0 && page != Like)) return;
        ChangeLogHelper::AddChangeLog(EVENT_NAME::SOCIAL_NETWORK_REWARD, amount, desc);
        if (amount > 0) MyFirebaseTracking::WhiskChange(EVENT_NAME::SOCIAL_NETWORK_REWARD, desc, {}, amount);
    };
    RewardPopUp::Open({ThanksFor(page), coinChoose, kPages[page].flag, note});
    DisableButton((*pageRows[page])["btnGo"]);
}

void FreeCoinGem::FBLogin() {
    if (!HasAccount()) UIManager::Instance().CreateUILogin(object, Layer::OverPopup);
}

void FreeCoinGem::UpdateConnectBtnState() { DisableButton((*connectRow)["btnGo"]); }

void FreeCoinGem::NoAdsShow() { SceneHandle::Open("Prefab/NoAdsPopup"); }

void FreeCoinGem::HidePopUp() {
    PopUpMS->Hide();
    SoundManager::SoundButtonClosed();
}

void FreeCoinGem::showPopupLogin() {
    // The currency is false, for gems, whatever tab is open.
    if (const int gems = ThanksForAccount(); gems > 0) RewardPopUp::Open({gems, false, kConnected});
}

void FreeCoinGem::showPopup(int numberReward) { RewardPopUp::Open({numberReward, coinChoose}); }

void FreeCoinGem::watchRewardVideoAds(Living& asker, int numberReward) {
    ShowRewardedVideoScript::ShowRewardedVideo(asker, [numberReward](bool isWatched) {
        // Only the number is captured: showPopup reads the chosen tab when the video is over.
        if (isWatched) showPopup(numberReward);
    });
}
