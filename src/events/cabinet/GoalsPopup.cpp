/*
 * Opens the cabinet, switches between its two pages and closes it. Buttons, tabs and alerts all
 * lead through ActivePopup to TurnTo, which brings the chosen page up to date before the player
 * sees it. Closing ends in WhenClosed, where an action left by LeaveFor is run.
 */
#include "events/cabinet/GoalsPopup.h"

#include <utility>

#include "ads/QuenorAnalyticsManager.h"
#include "core/sound/SoundManager.h"
#include "engine/picture/Image.h"
#include "events/cabinet/AchievementsPage.h"
#include "events/cabinet/DailyGoalsPage.h"
#include "events/cabinet/DailyItem.h"
#include "events/goals/AchievementData.h"
#include "events/goals/DailyData.h"

void GoalsPopup::ActivePopup(Page page) {
    object.ToFront();
    object.Show();
    TurnTo(page);
}

void GoalsPopup::ClickButton() {
    QuenorAnalyticsManager::Daily_challenge_screen_opened();
    // Both pages recount first, because the choice below reads their totals. With 0 goals and 2
    // trophies waiting, the trophies open; in other cases today's goals do.
    goals->UpdateNumberClaim();
    trophies->UpdateNumberClaim();
    ActivePopup(DailyData::toClaim == 0 && AchievementData::toClaim > 0 ? Achievements : DailyGoals);
    EventLog::Add("Click_button_Achievement");
}

void GoalsPopup::onShowDailyGoal(DailyType goal) {
    // Set before the popup opens, as ListensAfter reads it to choose the wait.
    isFromAlert_ = true;
    ActivePopup(DailyGoals);
    goals->OnSetChildOrder(goal);
}

void GoalsPopup::onShowAchievement(AchievementType achievement) {
    isFromAlert_ = true;
    ActivePopup(Achievements);
    trophies->OnSetChildOrder(achievement);
}

void GoalsPopup::ClickButtonTab(Page page) {
    if (page == DailyGoals) QuenorAnalyticsManager::Daily_challenge_screen_opened();
    else QuenorAnalyticsManager::Achievement_screen_opened();
    // A tab can also open the closed popup, and then no click is played here.
    if (object.IsShown()) SoundManager::SoundButtonClick();
    ActivePopup(page);
}

void GoalsPopup::LeaveFor(std::function<void()> onward) {
    SoundManager::SoundButtonClick();
    // Stored before Close, since WhenClosed picks it up.
    onward_ = std::move(onward);
    Close();
}

void GoalsPopup::WhenClosed() {
    object.Hide();
    // The member is emptied before the call, so the action runs once and may itself store a new
    // one.
    if (const auto onward = std::exchange(onward_, {})) onward();
}

void GoalsPopup::TurnTo(Page page) {
    const auto show = [this](const char* name, const char* tab, bool isInFront) {
        (*panelObject)[name].Show(isInFront);
        (*panelObject)[tab].GetOrAdd<Image>().Show(isInFront ? "events/tab-on" : "events/tab");
    };
    show("dailyTask", "tapDailyTask", page == DailyGoals);
    show("achivement", "tapAchivement", page == Achievements);
    if (page == Achievements) return trophies->FixScrollView();
    goals->TranslateAllName();
    // The tickets swing in turn to opposite sides, each a little wider: -3.45, 3.97, -4.56
    // degrees.
    for (float degrees = 3; const Ref<DailyItem>& item : goals->listDailyItem) item->Swing(degrees *= -1.15f);
}
