// What the player sees of the daily goals.
#include <algorithm>

#include "core/storage/DataSyncUtils.h"
#include "core/wallet/GameData.h"
#include "events/DailyItem.h"
#include "events/DailyTaskControl.h"
#include "events/DailyTaskProgress.h"
#include "events/GoalsPopup.h"
#include "events/MapAlerts.h"
#include "events/Payout.h"

void DailyTaskControl::OnStart() {
    DailyData::Load();
    // Has to come before ShowToday, or the rows could be built from the goals of a day that is
    // over.
    DailyData::CheckResetNewDay();
    ShowToday();
    Every(0, 4, &DailyTaskControl::OnCheckAndResetDailyGoalProgress, Clock::Real);
}

void DailyTaskControl::OnFrame() {
    if (!DailyData::CheckResetNewDay()) return;
    // Queued alerts and an open popup still speak of the old day's goals, so both go before the
    // new rows are built.
    if (MapAlerts::instance) MapAlerts::instance->listDailyGoalAlert.clear();
    if (GoalsPopup::instance && GoalsPopup::instance->IsActive()) GoalsPopup::instance->ClosedPopup();
    ShowToday();
}

void DailyTaskControl::ShowToday() {
    // The list is emptied before the first row is destroyed, so it never holds rows that are on
    // their way out. The old ones live in the exchanged vector until the loop ends.
    for (const Ref<DailyItem>& old : std::exchange(listDailyItem, {})) old->object.Destroy();
    for (int place = 0; const DailyType goal : DailyData::Today())
        listDailyItem.emplace_back(DailyItem::DailyCreat(DailyData::Of(goal), *gridView, place++));
    dailyTaskProgress->OnSetData(GameData::totalDaysCompleteDailyGoal());
    UpdateNumberClaim();
}

void DailyTaskControl::OnCheckAndResetDailyGoalProgress() {
    if (DailyData::OnCheckAndResetDailyGoalProgress()) dailyTaskProgress->OnSetData(0);
}

void DailyTaskControl::OnRefreshItem(DailyType t) {
    for (const Ref<DailyItem>& item : listDailyItem)
        if (item->goal.dailyType == t) item->UpgradeStateItem();
    UpdateNumberClaim();
}

void DailyTaskControl::TranslateAllName() {
    for (const Ref<DailyItem>& item : listDailyItem) item->UpgradeStateItem();
    dailyTaskProgress->OnRefreshText();
}

void DailyTaskControl::UpdateNumberClaim() {
    // Counts from the rows, so it has to run after they were built or refreshed.
    const auto waiting = static_cast<int>(
        std::ranges::count_if(listDailyItem, [](const auto& item) { return item->goal.IsClaimable(); }));
    DataSyncUtils::SetInt("numberClaimDaily", waiting);
    for (const Ref<Object>& note : notes) Payout::ShowNote(*note, waiting);
}

void DailyTaskControl::OnSetChildOrder(DailyType t) {
    // The row is held by a Ref and tested again after the 0.6 seconds, since ShowToday may have
    // replaced it by then.
    for (const Ref<DailyItem>& item : listDailyItem)
        if (item->goal.dailyType == t)
            After(
                0.6f, [item] { item ? item->Swing(8) : void(); }, Clock::Real);
}
