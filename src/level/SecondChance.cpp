/*
 * Runs the offer of help from its opening to its answer. OnEnable fixes the price and the gems
 * needed to win before anything is shown, as the buttons and texts are chosen from both. A
 * purchase goes from Buy through Pay to Close. Paid or declined, the popup hands over to Verdict
 * in WhenClosed, where isBought_ tells the two apart.
 */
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
#include "ui/effects/AnimationButton.h"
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
    toWin = object.GetAbove<Verdict>()->PriceToWin(*this);
    ShowPrice();
    Advise();
    ShowGoal();
    panel["btnClose/Heart"].Show(!TimerHeart::CanInfiniteHeart());
}

// The ladder is asked for the purchases made so far plus this one: after two, Price(1) is the
// third step and Price(2) the fourth. As Pay raises that count, PriceGem keeps the price that was
// offered.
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

// Giving up is the larger button where one purchase won't win, and early in an evening, when little is lost by
// beginning anew.
void SecondChance::Advise() {
    // With a goal of 300, 149 is still early and 150 no longer is.
    const bool isEarly = 2 * GameSetting.Reached() < GameSetting.STAR1;
    // An empty toWin is unequal to any price, so a hopeless evening advises giving up too. A free
    // offer never does.
    const bool isToGiveUp = PriceGem > 0 && (isEarly || toWin != PriceGem);
    panel["btnBuy"].GetOrAdd<AnimationButton>().RestAt(isToGiveUp ? 0.78f : 1);
    panel["btnClose"].GetOrAdd<AnimationButton>().RestAt(isToGiveUp ? 1.2f : 1);
}

void SecondChance::ShowGoal() {
    txtCoins->Show(fmt::format("{}/{}", GameSetting.Reached(), GameSetting.STAR1));
    icon->Show(GameSetting.GoalIcon());
    TopBar::FillUp(*LoadBar);
}

std::string SecondChance::AskForMore() const {
    const bool isFree = PriceGem == 0;
    if (GameSetting.LevelTimer()) return LocalizationText::GetText(isFree ? "more-time-free" : "more-time");
    return LocalizationText::GetText(isFree ? "more-guests-free" : "more-guests");
}

// The order matters: the till is named before the evening is called hopeless, and the empty toWin
// is sorted out before it is read. At a price of 10, a toWin of 25 is told to the player, while 10
// gives no words.
std::string SecondChance::WhatItTakes() const {
    if (PriceGem == 0) return LocalizationText::GetText("as-often-as-needed");
    if (Reach::CallsForTill(PriceGem)) return LocalizationText::GetText("help-and-till");
    if (!toWin) return LocalizationText::GetText("hardly-to-win");
    return toWin > PriceGem ? LocalizationText::Format("more-than-once", *toWin) : "";
}

void SecondChance::Buy() {
    if (IsClosing()) return;
    SoundManager::SoundButtonClick();
    AskIfDear(PriceGem, txtQuestion->Shown(), [this] { Pay(); });
}

void SecondChance::Pay() {
    // Asked again, since the popup may have begun to close before the question about the price was
    // answered.
    if (IsClosing()) return;
    // A failed payment leaves the offer open, with nothing counted.
    if (!Purse::Pay({.whisk = PriceGem, .asksForNetwork = terms_.asksForNetwork}, terms_.reason))
        return Shake(object["barGem"]);
    const int level = GameSetting.Num_Levels;
    QuenorAnalyticsManager::Retry_level(level, LevelStars::Of(level));
    // Counted before the statistics are sent, so that the number they get includes this purchase.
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
    // Only a broken rule needs pardon; a goal that was merely missed breaks none.
    if (GameSetting.typeError != LevelRun::NoEnoughGoal) Tonight::Pardon();
    GoOn(*verdict);
}

void SecondChance::GiveUp(Verdict& verdict) { verdict.Lose(GameSetting.typeError); }
