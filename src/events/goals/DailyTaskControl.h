// The daily goals. What the player does is counted for all of them, whether they are today's or not; a new day begins
// with nothing counted.
#pragma once

#include "core/rules/DailyType.h"
#include "engine/stage/Announcement.h"

struct DailyTaskControl {
    static inline Announcement<DailyType> scoreIsToBeShown;

    static int GetScoreDaily(DailyType t);
    static void SetScoreDaily(DailyType t, int score);
    static void AddScoreDaily(DailyType t, int n);
    static void OnAddScore(DailyType t, int delta, bool refresh);  // with refresh the screen shows it at once

    static int GetLevelDoneDaily(DailyType t);  // 3: its reward was claimed
    static void SetLevelDoneDaily(DailyType t, int value);

    static void OnAddScoreServeCustomer();
    static void DailyGoalCompleteEndlessLevelFromStage(int stage);
    static void OnCheckAndResetCompleteLevelWithoutFailing();  // a level was lost: what isn't reached yet begins anew
};
