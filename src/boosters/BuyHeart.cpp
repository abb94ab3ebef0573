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
#include "ui/effects/AnimationButton.h"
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

// Below a better offer it is only a quiet line; alone it is the window's button.
void StandOut(Object& button, bool isAlone) {
    constexpr Colour kQuiet{138, 90, 98};
    const std::string_view face =
        isAlone ? "interface/parts/button-small-orange" : "interface/parts/button-small-quiet";
    button.GetOrAdd<AnimationButton>().RestAt(isAlone ? 1.5f : 1);
    button.GetBelow<Image>()->Show(face);
    if (auto* tag = button.GetBelow<PriceTag>()) tag->Wear(face, true);
    for (const char* name : {"btnBuyHearts", "txtPrice"}) {
        Text& words = *button[name].Get<Text>();
        words.colour = isAlone ? Colour{} : kQuiet;
        words.outline = isAlone ? 5 : 0;
    }
}

void ShowPrice(Text& price, int gems) {
    price.Show(LocalizationText::GetText("price-for") + " " + std::to_string(gems));
    PriceTag::Put(price, gems);
}
}  // namespace

BuyHeart::BuyHeart() {
    Tie(watchVideoForHeart->object, [this] { watchAndPlay(); });
    Tie(*btnBuy, [this] { Buy1Heart(); });
    Tie(*btnRefill, [this] { Refill(); });
    Tie(panel["btnClose"], [this] { ClosedPopup(); });
}

void BuyHeart::OnEnable() {
    intance = *this;
    Popup::OnEnable();
    const bool hasSome = GameConstan::GetHeart() > 0;
    Translate::SetTextItem(txtTitle.Get(), hasSome ? "hearts" : "no-hearts");
    sadHeart->Show(!hasSome);
    gladHeart->Show(hasSome);
    const int missing = std::max(TimerHeart::Missing(), 1);
    const bool hasRefill = ItemBoostShop::SellsHearts();
    Translate::SetTextItem(txtMessage.Get(), hasRefill ? "no-hearts-text" : "no-hearts-wait");
    btnRefill->Show(hasRefill);
    btnBuy->Show(!hasRefill || missing > 1);  // else both would bring the same heart
    const bool hasVideo = RewardedVideos::service && !hasWatched_;
    watchVideoForHeart->object.Show(hasVideo);
    Object& best = *btnRefill->Parent();
    best.Show(hasRefill || hasVideo);
    PutInRows(best, {.columns = 0});
    PutInRows(*best.Parent(), {.gap = {0, 4}, .isCentred = true});
    txtRefill->Show(fmt::format("+{}", missing));
    txtOneByOne->Show(missing * GameSetting.priceHeart);
    txtOneByOne->object.Parent()->Show(btnBuy->IsShown());
    ShowPrice(*txtPrice, GameSetting.priceHeart);
    StandOut(*btnBuy, !hasRefill);
    ShowPrice(*txtRefillPrice, GameSetting.priceAllHearts);
}

// A single heart costs ten times as much as the refill above it. Who tapped the wrong button would lose 45 gems.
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
