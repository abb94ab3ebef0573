// The daily goals. Whatever the player does is counted for all of them, whether they are today's or not; a new day
// begins with nothing counted.
#pragma once

#include "core/rules/Boosters.h"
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

    static void DailyGoalPurchaseUpgrade();

    // In the levels, not in endless runs.
    static void OnAddScoreUseXBoost(Booster booster);
    static void OnAddScoreServeCustomer();
    static void OnAddScoreAddTopping();

    // In endless runs only.
    static void DailyGoalServeBurgers();
    static void DailyGoalServeCakes();
    static void DailyGoalServeRolls();
    static void DailyGoalServeQuesadillas();
    static void DailyGoalServeDonuts();
    static void DailyGoalServeSandWiches();
    static void DailyGoalServePizza();
    static void DailyGoalServeShrimps();
    static void DailyGoalServeSundaes();
    static void DailyGoalCompleteEndlessLevelFromStage(int stage);

    static void DailyGoalCompleteLevelWithoutFailing();
    static void OnCheckAndResetCompleteLevelWithoutFailing();  // a level was lost: what isn't reached yet begins anew
};
