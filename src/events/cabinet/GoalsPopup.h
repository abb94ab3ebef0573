// The cabinet with two tabs: today's goals, and the trophies.
#pragma once

#include <functional>

#include "core/rules/AchievementType.h"
#include "core/rules/DailyType.h"
#include "ui/popups/Popup.h"

class AchievementsPage;
class DailyGoalsPage;

class GoalsPopup final : public Popup {
public:
    enum Page : unsigned char { DailyGoals = 1, Achievements };

    Ref<DailyGoalsPage> goals;
    Ref<AchievementsPage> trophies;

    void ActivePopup(Page page);
    void ClickButton();  // opens today's goals; the trophies have a button of their own
    void onShowDailyGoal(DailyType goal);
    void onShowAchievement(AchievementType achievement);
    void ClickButtonTab(Page page);
    void ClosedPopup() { Close(); }
    void LeaveFor(std::function<void()> onward);  // closes the popup, and then goes on with this

protected:
    // After an alert the popup waits longer before it takes a tap: the player may tap twice on the alert, which lay in
    // the same place.
    Calm::Wait ListensAfter() const override { return isFromAlert_ ? Calm::kMoney : Calm::kWindow; }
    void WhenClosed() override;

private:
    void TurnTo(Page page);

    std::function<void()> onward_;
    bool isFromAlert_ = false;  // an alert has opened this popup
};
