#include "level/SecondChance.h"

#include <fmt/format.h>

#include "ads/MyFirebaseTracking.h"
#include "ads/QuenorAnalyticsManager.h"
#include "core/sound/BackgroudMusic.h"
#include "core/sound/Question.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "core/wallet/TimerHeart.h"
#include "level/Reach.h"
#include "level/Tonight.h"
#include "level/TopBar.h"
#include "level/Verdict.h"
#include "store/AskIfDear.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/PriceTag.h"

SecondChance::SecondChance(Terms terms) : terms_(terms) {
    guests = {object["Cook"]};
    late = {object["barGem"]};
}

void SecondChance::OnCreate() {
    LevelPopup::OnCreate();
    object.Add<Pause>(Pause::Time);  // guests may still wait at the counter
    object.Add<Question>();
}

void SecondChance::OnEnable() {
    isBought_ = false;
    LevelPopup::OnEnable();
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->PauseMusic();
    object.Get<Question>()->Ask();
    numberCount = GameSetting.*terms_.timesBought + 1;
    PriceGem = Price(1);
    ShowPrice();
    ShowGoal();
    panel["btnClose/Heart"].Show(!TimerHeart::CanInfiniteHeart());
}

int SecondChance::Price(int purchase) const {
    return GameSetting.PriceOfHelp(terms_.prices, GameSetting.*terms_.timesBought + purchase);
}

void SecondChance::ShowPrice() {
    txtPriceGem->Show(PriceGem);
    panel["btnBuy/Price"].Show(PriceGem > 0);
    panel["btnBuy/txtFree"].Show(PriceGem == 0);
    PriceTag::Put(*txtPriceGem, PriceGem);
    const int next = Price(2);
    panel["btnBuy/Next"].Show(next > PriceGem);
    Words(panel["btnBuy/Next/txtNext"])->Show(LocalizationText::Format("next-price", next));
}

void SecondChance::ShowGoal() {
    txtCoins->Show(fmt::format("{}/{}", GameSetting.Reached(), GameSetting.STAR1));
    icon->Show(GameSetting.LevelCoin() ? "interface/icons/coin" : "interface/icons/customer");
    TopBar::FillUp(*LoadBar);
}

std::string SecondChance::AskForMore() const {
    const bool isFree = PriceGem == 0;
    if (GameSetting.LevelTimer()) return LocalizationText::GetText(isFree ? "more-time-free" : "more-time");
    return LocalizationText::GetText(isFree ? "more-guests-free" : "more-guests");
}

std::string SecondChance::WhatItTakes() const {
    if (PriceGem == 0) return LocalizationText::GetText("as-often-as-needed");
    if (Reach::CallsForTill(PriceGem)) return LocalizationText::GetText("help-and-till");
    const int gems = object.GetAbove<Verdict>()->PriceToWin(*this, OneEvening::kUsual).value_or(0);
    return gems > PriceGem ? LocalizationText::Format("more-than-once", gems) : "";
}

void SecondChance::Buy() {
    if (IsClosing()) return;
    SoundManager::SoundButtonClick();
    AskIfDear(PriceGem, txtQuestion->Shown(), [this] { Pay(); });
}

void SecondChance::Pay() {
    if (IsClosing()) return;
    if (!Purse::Pay({.whisk = PriceGem, .asksForNetwork = terms_.asksForNetwork}, terms_.reason))
        return Shake(object["barGem"]);
    const int level = GameSetting.Num_Levels;
    QuenorAnalyticsManager::Retry_level(level, LevelStars::Of(level));
    Tonight::Count(terms_.timesBought);
    MyFirebaseTracking::Level_Retry(terms_.name, PriceGem, GameSetting.*terms_.timesBought);
    isBought_ = true;
    Close();
}

void SecondChance::WhenClosed() {
    LevelPopup::WhenClosed();
    auto* const verdict = object.GetAbove<Verdict>();
    if (!verdict) return;
    if (!isBought_) return GiveUp(*verdict);
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->PlayMusic();
    if (GameSetting.typeError != LevelRun::NoEnoughGoal) Tonight::Pardon();
    GoOn(*verdict);
}

void SecondChance::GiveUp(Verdict& verdict) { verdict.Lose(GameSetting.typeError); }
