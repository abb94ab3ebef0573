// Tells the player on the map of goals and trophies that wait to be claimed: each once, one at a time, the newest
// first.
#pragma once

#include <functional>
#include <vector>

#include "core/rules/AchievementType.h"
#include "core/rules/DailyType.h"
#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"
#include "ui/popups/Calm.h"

// The banner. It leaves after a few seconds, or at a tap; one on the banner itself leads to the reward.
class UIGoalAlert final : public Component {
public:
    enum class End : unsigned char { ByItself, Dismissed, Followed };

    void Show(const std::string& name, std::string_view title, float seconds, std::function<void(End)> ended);
    void OnClickOverlayAchievement() { EndAtTap(End::Dismissed); }
    void OnClickClaimButton() { EndAtTap(End::Followed); }

private:
    Task Stay(float seconds);
    void EndAtTap(End end);
    void OnHide(End end);

    std::function<void(End)> ended_;
    Calm calm_;
};

class MapAlerts final : public Component {
public:
    static inline Ref<MapAlerts> instance;

    Ref<UIGoalAlert> banner;
    Ref<Object> goalsButton, trophiesButton;  // on the map
    std::vector<DailyType> listDailyGoalAlert;
    std::vector<AchievementType> listAchievementAlert;

    // The player wants to see it. The next alert waits for OnCheckShowDailyGoal.
    Announcement<DailyType> goalIsFollowed;
    Announcement<AchievementType> achievementIsFollowed;

    // Queues an alert, unless it was told or waits already.
    void Queue(DailyType goal);
    void Queue(AchievementType achievement);

    // False: there is none to show. What was told or claimed in the meantime is dropped.
    bool ShowDailyGoalAlert();
    bool ShowAchievementAlert();

    // The next alert; after the last one, the level that the player came back for.
    void OnCheckShowDailyGoal();
    void OnCheckShowAchievement();

    // All alerts count as told.
    void onClearDailyGoalAlert();
    void onClearAchievementAlert();

    void OnCreate() override { instance = *this; }

private:
    void ShowOnly(std::string_view prize, std::string_view place);
    void GoOn(UIGoalAlert::End end, Object& button, void (MapAlerts::*next)());
    Task EndArrival();

    Ref<Object> unread_;  // the button of what was told last, if nobody has tapped
};
