/*
 * Builds a ticket for each of today's goals and keeps tickets, badges and streak bar in step with
 * DailyData. A score announcement refreshes a ticket, a claim moves the streak on, and timers on
 * the real clock look for a new day. All three paths recount the waiting rewards in
 * UpdateNumberClaim, which also feeds the map's alerts.
 */
#include "events/cabinet/DailyGoalsPage.h"

#include <algorithm>

#include "core/wallet/GameData.h"
#include "events/Payout.h"
#include "events/cabinet/DailyItem.h"
#include "events/cabinet/DailyTaskProgress.h"
#include "events/cabinet/MapAlerts.h"
#include "events/goals/DailyTaskControl.h"

void DailyGoalsPage::OnCreate() {
    DailyTaskControl::scoreIsToBeShown.Listen(*this, [this](DailyType goal) { OnRefreshItem(goal); });
}

void DailyGoalsPage::OnStart() {
    // The goals are loaded before the day is checked, and the day is checked before ShowToday, or
    // tickets of a past day could be drawn.
    DailyData::Load();
    DailyData::CheckResetNewDay();
    ShowToday();
    Every(0, 1, &DailyGoalsPage::BeginDayIfNew, Clock::Real);
    Every(0, 4, &DailyGoalsPage::OnCheckAndResetDailyGoalProgress, Clock::Real);
}

void DailyGoalsPage::BeginDayIfNew() {
    if (!DailyData::CheckResetNewDay()) return;
    dayHasTurned();
    ShowToday();
}

void DailyGoalsPage::ShowToday() {
    // The list is emptied before the tickets go, so it holds no destroyed entries while the new
    // ones are made.
    for (const Ref<DailyItem>& old : std::exchange(listDailyItem, {})) old->object.Destroy();
    for (int place = 0; const DailyType goal : DailyData::Today()) {
        DailyItem& item = DailyItem::DailyCreat(DailyData::Of(goal), *gridView, place++);
        item.claimed.Listen(*this, [this](bool wasLast) {
            if (wasLast) dailyTaskProgress->AnotherDayIsDone();
            UpdateNumberClaim();
        });
        item.isFollowed.Listen(*this, [this, &item] { goalIsFollowed(item.goal); });
        listDailyItem.emplace_back(item);
    }
    dailyTaskProgress->OnSetData(GameData::totalDaysCompleteDailyGoal);
    UpdateNumberClaim();
}

void DailyGoalsPage::OnCheckAndResetDailyGoalProgress() {
    if (DailyData::OnCheckAndResetDailyGoalProgress()) dailyTaskProgress->OnSetData(0);
}

void DailyGoalsPage::OnRefreshItem(DailyType t) {
    for (const Ref<DailyItem>& item : listDailyItem)
        if (item->goal.dailyType == t) item->UpgradeStateItem();
    UpdateNumberClaim();
}

void DailyGoalsPage::TranslateAllName() {
    for (const Ref<DailyItem>& item : listDailyItem) item->UpgradeStateItem();
    dailyTaskProgress->OnRefreshText();
}

void DailyGoalsPage::UpdateNumberClaim() {
    auto* const alerts = object.Get<MapAlerts>();
    int waiting = 0;
    for (const Ref<DailyItem>& item : listDailyItem) {
        if (!item->goal.IsClaimable()) continue;
        ++waiting;
        // Queueing again at a recount does no harm: the queue refuses goals that it already holds
        // or has shown.
        if (alerts) alerts->Queue(item->goal.dailyType);
    }
    DailyData::toClaim = waiting;
    for (const Ref<Object>& note : notes) Payout::ShowNote(*note, waiting);
}

void DailyGoalsPage::OnSetChildOrder(DailyType t) {
    // A new day may destroy the ticket within the 0.6 seconds, so the callback holds a Ref and
    // tests it first.
    for (const Ref<DailyItem>& item : listDailyItem)
        if (item->goal.dailyType == t)
            After(
                0.6f, [item] { item ? item->Swing(8) : void(); }, Clock::Real);
}
