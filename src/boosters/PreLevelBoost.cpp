/*
 * Lets the player switch a booster on or off for the evening. A tap passes the calm check in
 * OnClick and reaches ClickUsed, which refuses a locked booster, switches one that is in stock or
 * free, or else offers to sell it. Tonight is told the choice, and the tile and number are redrawn
 * to match.
 */
#include "boosters/PreLevelBoost.h"

#include "ads/QuenorAnalyticsManager.h"
#include "boosters/BuyBoostIap.h"
#include "boosters/ScaleButton.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "engine/store/Preferences.h"
#include "engine/touch/AskedFor.h"
#include "level/GameManage.h"
#include "level/Tonight.h"
#include "ui/localisation/LocalizationText.h"

namespace {
constexpr float kAsleep = 0.3f;  // how visible the icon of a locked booster is
}  // namespace

bool PreLevelBoost::IsLocked() const { return !GameSetting.takesBoosters || !GameConstan::Has(kind.id); }

// The mark counts only while a GameManage exists, so outside a level no booster is at work.
bool PreLevelBoost::IsAtWork() const { return GameManage::instance && GameSetting.atWork[kind.id]; }

bool PreLevelBoost::isUsed() const { return IsAtWork() || GameSetting.useBoost[kind.id]; }

void PreLevelBoost::OnCreate() {
    Purse::isShown.Listen(*this, [this] {
        // Refresh writes the full stock, but a chosen booster shows one less. Other news from the
        // purse must therefore not redraw the number.
        if (GameConstan::GetBooster(kind.id) != numberBoost_) Refresh();
    });
}

// Each time the screen opens, the player chooses the boosters anew.
void PreLevelBoost::OnEnable() {
    Tonight::Switch(kind.id, false);
    Tonight::Give(kind.id, false);
    if (!GameManage::instance && !AskedFor::IsThis())
        calm_.Await(Calm::kEvening);  // the player may still be tapping where the window has opened
    // Only the account reads this key.
    if (kind.id == Booster::DoubleCoins && GameSetting.Num_Levels == kind.level) Preferences::SetInt("OpenBoost2", 1);
    // A booster that is already at work isn't shown as locked, even where it couldn't be chosen
    // now.
    const bool isLocked = IsLocked() && !isUsed();
    imageLock->Show(isLocked);
    Words((*imageLock)["txtLock"])
        ->Show(GameSetting.takesBoosters ? LocalizationText::Format("level", kind.level)
                                         : LocalizationText::GetText("only-by-day"));
    UsedBoost->object.Show(!isLocked);
    iconBoostNormal->alpha = isLocked ? kAsleep : 1;
    ShowTile();
    Refresh();
}

void PreLevelBoost::Refresh() {
    numberBoost_ = GameConstan::GetBooster(kind.id);
    // The plus needs an empty stock, a popup that can sell, and a booster that isn't in use
    // already.
    const bool isOffered = numberBoost_ == 0 && popupBuy && !isUsed();
    UsedBoost->Show(isOffered ? "interface/parts/badge-more" : "interface/parts/badge-dark");
    numberText->Show(isOffered ? "+" : std::to_string(numberBoost_));
}

void PreLevelBoost::ShowTile() { bg->Show(isUsed() ? "interface/parts/tile-on" : "interface/parts/tile"); }

void PreLevelBoost::OnClick(const Touch&) {
    if (calm_.TakesTap()) ClickUsed();
}

void PreLevelBoost::ClickUsed() {
    if (IsLocked()) refused();
    // A booster at work can't be switched off any more: the tile only bounces, without the
    // refusal.
    if (IsLocked() || IsAtWork()) return ScaleButton(object);
    SoundManager::SoundBoostClick();
    if (numberBoost_ > 0 || GameSetting.freeBoost[kind.id]) return Switch(!isUsed());
    if (!popupBuy) return ScaleButton(object);
    popupBuy->Offer(kind.id);
}

void PreLevelBoost::Switch(bool on) {
    Tonight::Switch(kind.id, on);
    ShowTile();
    ScaleButton(object);
    // With 3 in stock, switching on shows 2 and switching off shows 3 again. A free booster keeps
    // its number.
    numberText->Show(on && !GameSetting.freeBoost[kind.id] ? numberBoost_ - 1 : numberBoost_);
    if (on) QuenorAnalyticsManager::boost_lvscreen_clicked(kind.id);
    switched(on);
}
