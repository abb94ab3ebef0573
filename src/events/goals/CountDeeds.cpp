/*
 * Turns one thing that the player did into counts. Each row of the deed table that fits the deed,
 * the mode and the booster passes its trophies to AchievementControl and its goals to
 * DailyTaskControl. The deed's own entry says how it is counted, and so which of their functions
 * is called. Breaking a streak looks up the same lists.
 */
#include "events/goals/CountDeeds.h"

#include "core/state/GameSetting.h"
#include "events/goals/AchievementControl.h"
#include "events/goals/DailyTaskControl.h"

namespace {
void CountFor(AchievementType trophy, DeedRow::How how, int number) {
    if (how == DeedRow::Round) AchievementControl::AchievementReachXStageTimes(number, trophy);
    else if (how == DeedRow::Streak) AchievementControl::AddScoreAchievement(trophy, number, true);
    else AchievementControl::AddScoreAchiment(trophy, number, true);
}

void CountFor(DailyType goal, DeedRow::How how, int number) {
    if (how == DeedRow::Round) DailyTaskControl::DailyGoalCompleteEndlessLevelFromStage(number, goal);
    else DailyTaskControl::OnAddScore(goal, number, true);
}
}  // namespace

void Deeds::Count(Deed deed, int number, std::optional<Booster> with) {
    const DeedRow::How how = About(deed).how;
    for (const Counted& row : All) {
        if (row.deed != deed || !row.CountsAt(GameSetting.isEndlessLv)) continue;
        // A row without a booster counts whatever was used. A row that names one is skipped if the
        // caller gave another or none.
        if (row.booster && row.booster != with) continue;
        for (const int trophy : row.trophies) CountFor(static_cast<AchievementType>(trophy), how, number);
        for (const int goal : row.goals) CountFor(static_cast<DailyType>(goal), how, number);
    }
}

void Deeds::Break(Deed streak) {
    for (const int trophy : Of(streak, &Counted::trophies))
        AchievementControl::OnCheckAndResetAchievement(static_cast<AchievementType>(trophy));
    for (const int goal : Of(streak, &Counted::goals))
        DailyTaskControl::OnCheckAndResetCompleteLevelWithoutFailing(static_cast<DailyType>(goal));
}
