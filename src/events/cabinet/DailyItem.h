// One of today's goals: an order on the rail, which is stamped when its reward is taken.
#pragma once

#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"
#include "events/goals/DailyData.h"

class DailyItem final : public Component {
public:
    const DailyObject& goal;
    bool isClaim = false;        // the reward is flying to the purse
    Announcement<bool> claimed;  // true: it was the last of the day
    Announcement<> isFollowed;   // tapped while there is still something to do for it

    explicit DailyItem(const DailyObject& shown) : goal(shown) {}

    // place: 0 easy, 1 normal, 2 hard.
    static DailyItem& DailyCreat(const DailyObject& goal, Object& rail, int place);

    void UpgradeStateItem();
    void ClickBtnClaim();
    void Follow();
    void Swing(float degrees);

private:
    void Refesh();
};

// Icons with their numbers, side by side around this object.
void ShowGoods(Object& row, const ModelReward& reward);
