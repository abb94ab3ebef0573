#include "events/goals/LevelResult.h"

#include "core/state/GameSetting.h"
#include "events/goals/AchievementControl.h"
#include "events/goals/DailyTaskControl.h"

void LevelResult::Won() {
    const int coins = GameSetting.Current_Coins;

    using enum AchievementType;
    AchievementControl::AddScoreAchiment(Type13, coins);
    AchievementControl::AddScoreAchievement(Type10, 1);
    AchievementControl::AddScoreAchievement(Type11, 1);
    if (GameSetting.LevelNoBurn()) AchievementControl::AddScoreAchiment(Type8, 1);
    if (!GameSetting.LevelCoin()) AchievementControl::AddScoreAchiment(Type9, 1);

    for (const DailyType levels : {DailyType::Type5, DailyType::Type6, DailyType::Type14, DailyType::Type15,
                                   DailyType::Type23, DailyType::Type26})
        DailyTaskControl::AddScoreDaily(levels, 1);
    for (const DailyType earnings : {DailyType::Type9, DailyType::Type18})
        DailyTaskControl::AddScoreDaily(earnings, coins);
    DailyTaskControl::DailyGoalCompleteLevelWithoutFailing();
}

void LevelResult::Lost() {
    AchievementControl::OnCheckAndResetAchievement(AchievementType::Type10);
    DailyTaskControl::OnCheckAndResetCompleteLevelWithoutFailing();
}
