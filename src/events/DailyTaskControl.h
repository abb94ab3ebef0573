// The daily goals. Whatever the player does is counted for all 59 of them, whether they are today's or not; a new day
// begins with nothing counted.
#pragma once

#include <vector>

#include "engine/stage/Component.h"
#include "events/DailyType.h"

class DailyItem;
class DailyTaskProgress;

class DailyTaskControl final : public Component {
public:
    static inline Ref<DailyTaskControl> intance;  // the screen with today's three

    static int GetScoreDaily(DailyType t);
    static void SetScoreDaily(DailyType t, int score);
    static void AddScoreDaily(DailyType t, int n);
    static void OnAddScore(DailyType t, int delta, bool refresh);  // with refresh the screen shows it at once

    static int GetLevelDoneDaily(DailyType t);  // 3: its reward was claimed
    static void SetLevelDoneDaily(DailyType t, int value);

    static void DailyGoalPurchaseUpgrade();

    // In the levels, not in endless runs.
    static void OnAddScoreUseXBoost();  // any booster, and beside it:
    static void DailyGoalUseHappyHour();
    static void DailyGoalUseLollipop();
    static void DailyGoalUseGroceries();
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

    // The page on the map. It looks after the turn of the day also while its popup is closed.
    Ref<Object> gridView;
    Ref<DailyTaskProgress> dailyTaskProgress;
    std::vector<Ref<Object>> notes;  // say how many rewards wait
    std::vector<Ref<DailyItem>> listDailyItem;

    void OnRefreshItem(DailyType t);
    void TranslateAllName();
    void UpdateNumberClaim();
    void OnSetChildOrder(DailyType t);  // draws the eye to this one

    void OnCreate() override { intance = *this; }
    void OnStart() override;
    void OnFrame() override;

private:
    void ShowToday();
    void OnCheckAndResetDailyGoalProgress();
};
