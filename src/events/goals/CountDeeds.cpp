#include "events/goals/CountDeeds.h"

#include "core/state/GameSetting.h"
#include "events/goals/AchievementControl.h"
#include "events/goals/DailyTaskControl.h"

namespace {
// A streak also counts for each tier by itself.
constexpr bool IsStreak(Deed deed) {
    return deed == Deed::WinInARow || deed == Deed::WinInADay || deed == Deed::PleaseStaffAllDay;
}
}  // namespace

void Deeds::Count(Deed deed, int times) {
    const auto count = IsStreak(deed) ? AchievementControl::AddScoreAchievement : AchievementControl::AddScoreAchiment;
    for (const Counted& row : All) {
        if (row.deed != deed || !row.CountsAt(GameSetting.isEndlessLv)) continue;
        for (const int trophy : row.trophies) count(static_cast<AchievementType>(trophy), times, true);
        for (const int goal : row.goals) DailyTaskControl::OnAddScore(static_cast<DailyType>(goal), times, true);
    }
}

void Deeds::Break(Deed streak) {
    for (const int trophy : Of(streak, &Counted::trophies))
        AchievementControl::OnCheckAndResetAchievement(static_cast<AchievementType>(trophy));
}
