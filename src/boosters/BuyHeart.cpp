#include "boosters/BuyHeart.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

#include "ads/RewardedVideos.h"
#include "ads/ShowRewardedVideoScript.h"
#include "core/screen/Lacks.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/MapReturn.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "core/wallet/TimerHeart.h"
#include "engine/touch/Rows.h"
#include "store/ItemBoostShop.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/LookForVideo.h"
#include "ui/popups/Notice.h"
#include "ui/popups/PriceTag.h"

namespace {
constexpr int kForVideo = 2;

// The player's hearts may have grown back while the popup was open, or become endless.
bool AreAllBack() { return TimerHeart::ForSale() == 0; }

void ShowPrice(Text& price, int gems) {
    price.Show(LocalizationText::GetText("price-for") + " " + std::to_string(gems));
    PriceTag::Put(price, gems);
}
}  // namespace

BuyHeart::BuyHeart() {
    Tie(watchVideoForHeart->object, [this] { watchAndPlay(); });
    Tie(*btnBuy, [this] { Buy1Heart(); });
    Tie(*btnRefill, [this] { ItemBoostShop::SellsHearts() ? Refill() : Buy1Heart(); });
    Tie(panel["btnClose"], [this] { ClosedPopup(); });
}

void BuyHeart::OnEnable() {
    intance = *this;
    Popup::OnEnable();
    const bool hasSome = GameConstan::GetHeart() > 0;
    Translate::SetTextItem(txtTitle.Get(), hasSome ? "hearts" : "no-hearts");
    sadHeart->Show(!hasSome);
    gladHeart->Show(hasSome);
    const bool hasRefill = ItemBoostShop::SellsHearts();  // without a refill its button sells a single heart
    const int hearts = hasRefill ? std::max(TimerHeart::Missing(), 1) : 1;
    Translate::SetTextItem(txtMessage.Get(), hasRefill ? "no-hearts-text" : "no-hearts-wait");
    (*btnRefill)["MoreHearts"].Show(hearts > 1);
    btnBuy->Show(hearts > 1);  // the refill would bring the same single heart
    watchVideoForHeart->object.Show(RewardedVideos::service && !hasWatched_);
    Object& best = *btnRefill->Parent();
    PutInRows(best, {.columns = 0});
    PutInRows(*best.Parent(), {.gap = {0, 4}, .isCentred = true});
    txtRefill->Show(fmt::format("+{}", hearts));
    txtOneByOne->Show(hearts * GameSetting.priceHeart);
    txtOneByOne->object.Parent()->Show(btnBuy->IsShown());
    ShowPrice(*txtPrice, GameSetting.priceHeart);
    ShowPrice(*txtRefillPrice, hasRefill ? GameSetting.priceAllHearts : GameSetting.priceHeart);
}

// A single heart costs ten times as much as the refill, so a tap on the wrong button would cost 45 gems.
void BuyHeart::Buy1Heart() {
    if (IsClosing()) return;
    SoundManager::SoundButtonClick();
    const int one = GameSetting.priceHeart, all = GameSetting.priceAllHearts;
    if (AreAllBack() || GameConstan::GetGem() < one) return TakeOne();
    const std::string question =
        ItemBoostShop::SellsHearts() && all < one
            ? LocalizationText::Format("one-heart-question", all, one)
            : LocalizationText::Format("dear-question", one, LocalizationText::GetText("hearts") + " x1");
    AskFirst(question, [popup = Ref(*this)] {
        if (popup) popup->TakeOne();
    });
}

void BuyHeart::TakeOne() {
    // A player who is sent to the store may come back with hearts of any kind, or none: the level doesn't wait for
    // that.
    if (!AreAllBack() && !Pay()) GameConstan::LevelUnlockWhenNoHeart = 0;
    Close();
}

void BuyHeart::Refill() {
    if (IsClosing()) return;
    SoundManager::SoundButtonClick();
    if (AreAllBack()) return Close();
    if (!TimerHeart::BuyAll()) GameConstan::LevelUnlockWhenNoHeart = 0;
    Close();
}

bool BuyHeart::Pay() {
    if (!Purse::Pay(GameSetting.priceHeart, Why::Heart)) return false;
    Purse::Give({.hearts = 1}, Why::Heart);
    return true;
}

void BuyHeart::watchAndPlay() {
    LookForVideo(*this, *loadAdBlue, [this] {
        ShowRewardedVideoScript::ShowRewardedVideo(*this, [this](bool toItsEnd) {
            if (toItsEnd) RewardCallBack();
        });
    });
}

void BuyHeart::RewardCallBack() {
    if (std::exchange(hasWatched_, true)) return;
    Purse::Give({.hearts = kForVideo}, Why::Video);
    RewardHeartPopUp->Show();
    object.Hide();  // the level goes on after the thanks
}

void BuyHeart::showLevel(int levelID) {
    if (!TimerHeart::HasHeart()) return PlayerLacks(Lacks::Hearts);
    MapReturn::levelIsWanted(levelID);
}

void BuyHeart::GoOnWithLevel() {
    const int level = std::exchange(*GameConstan::LevelUnlockWhenNoHeart, 0);
    if (level != 0 && TimerHeart::HasHeart()) showLevel(level);
}
