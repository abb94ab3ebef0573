// Every video that pays also counts for the day's goals and for a trophy.
#pragma once

#include "events/goals/AchievementControl.h"
#include "events/goals/DailyTaskControl.h"

inline void CountWatchedVideo(bool refresh) {
    AchievementControl::AddScoreAchiment(AchievementType::Type14, 1, refresh);
    DailyTaskControl::OnAddScore(DailyType::Type8, 1, refresh);
}
