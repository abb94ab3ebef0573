// The daily goals. What the player does is counted for all of them, whether they are today's or not; a new day begins
// with nothing counted.
#pragma once

#include "core/rules/DailyType.h"
#include "core/storage/Stored.h"
#include "engine/stage/Announcement.h"
#include "events/goals/CountDeeds.h"

struct DailyTaskControl {
    static inline Announcement<DailyType> scoreIsToBeShown;

    static inline StoredFamily scores{"DailyScoreType{Goal}", PreferenceKey::Travels};
    static inline StoredFamily levelsDone{"DailyLevelDoneType{Goal}", PreferenceKey::Travels};

    static int GetScoreDaily(DailyType t);
    static void SetScoreDaily(DailyType t, int score);
    static void AddScoreDaily(DailyType t, int n);
    static void OnAddScore(DailyType t, int delta, bool refresh);  // refresh: the screen shows the new count at once

    static constexpr int kClaimed = 3;  // the goal's level once its reward was claimed
    static int GetLevelDoneDaily(DailyType t);
    static void SetLevelDoneDaily(DailyType t, int value);

    static constexpr auto OnAddScoreServeCustomer = Deeds::CountOne<Deed::ServeGuest>;

    // What Deeds::Count and Deeds::Break do for a daily goal: a night came to a round, or a streak such as levels won
    // without failing is broken.
    static void DailyGoalCompleteEndlessLevelFromStage(int stage, DailyType t);
    static void OnCheckAndResetCompleteLevelWithoutFailing(DailyType t);
};
