// What the player sees of the daily goals. Even while its popup is closed, the page notices when a new day begins.
#pragma once

#include <vector>

#include "core/rules/DailyType.h"
#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"

class DailyItem;
struct DailyObject;
class DailyTaskProgress;

class DailyGoalsPage final : public Component {
public:
    Ref<Object> gridView;
    Ref<DailyTaskProgress> dailyTaskProgress;
    std::vector<Ref<Object>> notes;  // badges with the number of rewards that wait
    std::vector<Ref<DailyItem>> listDailyItem;
    Announcement<> dayHasTurned;
    Announcement<const DailyObject&> goalIsFollowed;

    void OnRefreshItem(DailyType t);
    void TranslateAllName();
    void UpdateNumberClaim();
    void OnSetChildOrder(DailyType t);  // draws the player's eye to this goal

    void OnCreate() override;
    void OnStart() override;

private:
    void BeginDayIfNew();
    void ShowToday();
    void OnCheckAndResetDailyGoalProgress();
};
