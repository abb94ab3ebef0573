#include "events/goals/LevelResult.h"

#include "core/state/GameSetting.h"
#include "engine/store/Preferences.h"
#include "events/goals/CountDeeds.h"
#include "events/goals/DailyTaskControl.h"

void LevelResult::Won() {
    for (const Deed won : {Deed::WinLevel, Deed::WinInARow, Deed::WinInADay}) Deeds::Count(won);
    Deeds::Count(Deed::EarnCoins, GameSetting.Current_Coins);
    if (GameSetting.LevelNoBurn()) Deeds::Count(Deed::WinUnburnt);
    if (!GameSetting.LevelCoin()) Deeds::Count(Deed::WinByGuests);
}

void LevelResult::Lost() {
    Deeds::Break(Deed::WinInARow);
    Preferences::SetInt("DEDICATION_ACHIEVEMENT", 1);
    DailyTaskControl::OnCheckAndResetCompleteLevelWithoutFailing();
}
