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

// The sign of an alert. It slips in over the map's buttons and leaves after a few seconds. A tap on the sign leads to
// the reward. Until the sign has come, taps go to the buttons below it.
class UIGoalAlert final : public Component {
public:
    Task Show(std::string_view title, const std::string& name, float seconds, std::function<void()> followed);
    void OnClickClaimButton();

private:
    const float low_ = object["btnClick"].position.y;  // where the sign lies while a window covers the map's buttons
    std::function<void()> followed_;
};

class MapAlerts final : public Component {
public:
    Ref<UIGoalAlert> banner;
    std::vector<DailyType> listDailyGoalAlert;
    std::vector<AchievementType> listAchievementAlert;

    // The player has tapped the alert, and wants to see this goal or trophy.
    Announcement<DailyType> goalIsFollowed;
    Announcement<AchievementType> achievementIsFollowed;

    // Queues an alert, unless the player has seen it or it is queued already.
    void Queue(DailyType goal);
    void Queue(AchievementType achievement);

    // Shows the queued alerts, goals first. False: no alert waits, or the player has claimed the reward meanwhile.
    bool OnCheckShowDailyGoal();

    // From now on all queued alerts count as shown.
    void onClearDailyGoalAlert();
    void onClearAchievementAlert();

private:
    Task TellAll();
    bool ShowNewest();

    std::optional<Task> telling_;
};
