/*
 * Fills the offer's panel for one of two kinds of help and picks its wording each time it opens.
 * The constructor fixes price, reason and counter, while OnEnable chooses title, question and
 * advice from the state of the evening. Accepting or declining goes to the verdict.
 */
#include "level/NeedBuyCus.h"

#include "ads/QuenorAnalyticsManager.h"
#include "core/state/GameSetting.h"
#include "level/GameManage.h"
#include "ui/localisation/TranslatedText.h"

NeedBuyCus::NeedBuyCus(Help help)
    : SecondChance(
          help == Help::Time
              ? Terms{GameSetting.priceBuyNMC, Why::MoreTime, "Need More Time", &LevelRun::need_more_time_count}
              : Terms{GameSetting.priceBuyNMC, Why::MoreGuests, "Need More Customer", &LevelRun::need_more_cus_count}) {
    panel["MoreGuests"].Show(help == Help::Customers);
    panel["MoreTime"].Show(help == Help::Time);
}

void NeedBuyCus::OnEnable() {
    intance = *this;
    SecondChance::OnEnable();
    const char* title = GameSetting.MayLeave()     ? "too-few-guests"
                        : GameSetting.IsNearMiss() ? "so-close"
                        : toWin                    ? "not-over-yet"
                                                   : "not-this-time";
    // The first condition that holds decides, so a near miss shows only if the player may not
    // leave yet.
    Translate::SetTextItem(txtTitle.Get(), title);
    txtQuestion->Show(AskForMore());

    // The height of the question, above the advice or alone.
    constexpr float kAbove = 42, kAlone = 28;
    Object& advice = panel["txtAdvice"];
    const std::string words = WhatItTakes();
    advice.Show(!words.empty());
    Words(advice)->Show(words);
    // Runs after advice.Show, since it asks whether the advice is visible. With the advice at y
    // 100, the question stands at 142 above it, or at 128 alone.
    txtQuestion->object.position.y = advice.position.y + (advice.IsShown() ? kAbove : kAlone);
}

void NeedBuyCus::GoOn(Verdict& verdict) { verdict.GoOnWithMore(); }

void NeedBuyCus::GiveUp(Verdict& verdict) {
    SecondChance::GiveUp(verdict);
    QuenorAnalyticsManager::Fail_screen_triggered(GameSetting.Num_Levels);
}
