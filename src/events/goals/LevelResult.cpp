/*
 * Reports how a level ended: a win counts for several deeds at once, and a loss breaks the row of
 * wins and sets two stored flags.
 */
#include "events/goals/LevelResult.h"

#include "core/state/GameSetting.h"
#include "events/goals/CountDeeds.h"

void LevelResult::Won() {
    Deeds::Count(Deed::WinLevel);
    Deeds::Count(Deed::WinInARow);
    Deeds::Count(Deed::WinInADay);
    Deeds::Count(Deed::EarnCoins, GameSetting.Current_Coins);
    if (GameSetting.LevelNoBurn()) Deeds::Count(Deed::WinUnburnt);
    if (!GameSetting.LevelCoin()) Deeds::Count(Deed::WinByGuests);
}

void LevelResult::Lost() {
    Deeds::Break(Deed::WinInARow);
    hasLost = true;
    hasEverLost = true;
}
