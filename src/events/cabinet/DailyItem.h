// One of today's goals: an order on the rail, which is stamped when its reward is taken.
#pragma once

#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"
#include "events/goals/DailyData.h"

class DailyItem final : public Component {
public:
    const DailyObject& goal;
    bool isClaim = false;        // the reward was taken, and is flying to the purse
    Announcement<bool> claimed;  // the reward was taken. True: it was the last one of the day
    Announcement<> isFollowed;   // the player has tapped a goal that isn't reached yet

    explicit DailyItem(const DailyObject& shown) : goal(shown) {}

    // Makes the ticket of a goal. place: 0 easy, 1 normal, 2 hard.
    static DailyItem& DailyCreat(const DailyObject& goal, Object& rail, int place);

    void UpgradeStateItem();
    void ClickBtnClaim();
    void Follow();
    void Swing(float degrees);

private:
    void Refesh();
};

// Shows icons with their numbers, side by side around this object.
void ShowGoods(Object& row, const ModelReward& reward);
