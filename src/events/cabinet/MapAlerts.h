// Tells the player on the map of goals and trophies that wait to be claimed: each once, one at a time, the newest
// first. The player can go on meanwhile.
#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "core/rules/AchievementType.h"
#include "core/rules/DailyType.h"
#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"

// The sign. It slips in over the map's buttons and leaves after a few seconds. A tap on it leads to the reward; before
// it has come, taps go to what lies there.
class UIGoalAlert final : public Component {
public:
    Task Show(std::string_view title, const std::string& name, float seconds, std::function<void()> followed);
    void OnClickClaimButton();

private:
    const float low_ = object["btnClick"].position.y;  // where it lies while a window covers the map's buttons
    std::function<void()> followed_;
};

class MapAlerts final : public Component {
public:
    static inline Ref<MapAlerts> instance;

    Ref<UIGoalAlert> banner;
    std::vector<DailyType> listDailyGoalAlert;
    std::vector<AchievementType> listAchievementAlert;

    // The player wants to see it.
    Announcement<DailyType> goalIsFollowed;
    Announcement<AchievementType> achievementIsFollowed;

    // Queues an alert, unless it was shown or is queued already.
    void Queue(DailyType goal);
    void Queue(AchievementType achievement);

    // Shows the queued alerts, goals first. False: none waits, or the player has claimed the reward meanwhile.
    bool OnCheckShowDailyGoal();

    // All alerts count as shown.
    void onClearDailyGoalAlert();
    void onClearAchievementAlert();

    void OnCreate() override { instance = *this; }

private:
    Task TellAll();
    bool ShowNewest();

    std::optional<Task> telling_;
};
