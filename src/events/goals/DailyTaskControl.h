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
    static void OnAddScore(DailyType t, int delta, bool refresh);  // with refresh the screen shows it at once

    static constexpr int kClaimed = 3;  // the level that is done when the reward was claimed
    static int GetLevelDoneDaily(DailyType t);
    static void SetLevelDoneDaily(DailyType t, int value);

    static constexpr auto OnAddScoreServeCustomer = Deeds::CountOne<Deed::ServeGuest>;

    // What Deeds::Count and Deeds::Break do for one of them: a night came to a round, a streak such as that of levels
    // won without failing is broken.
    static void DailyGoalCompleteEndlessLevelFromStage(int stage, DailyType t);
    static void OnCheckAndResetCompleteLevelWithoutFailing(DailyType t);
};
