#include "events/goals/DailyTaskControl.h"

#include <optional>
#include <string>

#include "core/storage/GameDatabase.h"
#include "core/storage/PreferenceKeys.h"
#include "engine/store/Preferences.h"
#include "events/goals/CountDeeds.h"

namespace {
std::string Key(const char* what, DailyType goal) { return what + std::to_string(static_cast<int>(goal)); }

std::optional<Row> Read(DailyType goal) {
    return ConnectDB().Find("SELECT * FROM DailyTask WHERE ID = ?", static_cast<int>(goal));
}
}  // namespace

int DailyTaskControl::GetScoreDaily(DailyType t) { return Preferences::GetInt(Key("DailyScoreType", t)); }
void DailyTaskControl::SetScoreDaily(DailyType t, int score) { Preferences::SetInt(Key("DailyScoreType", t), score); }
void DailyTaskControl::AddScoreDaily(DailyType t, int n) { PreferenceKeys::Add(Key("DailyScoreType", t), n); }

void DailyTaskControl::OnAddScore(DailyType t, int delta, bool refresh) {
    AddScoreDaily(t, delta);
    if (refresh) scoreIsToBeShown(t);
}

int DailyTaskControl::GetLevelDoneDaily(DailyType t) { return Preferences::GetInt(Key("DailyLevelDoneType", t)); }
void DailyTaskControl::SetLevelDoneDaily(DailyType t, int value) {
    Preferences::SetInt(Key("DailyLevelDoneType", t), value);
}

void DailyTaskControl::OnAddScoreServeCustomer() { Deeds::Count(Deed::ServeGuest); }

void DailyTaskControl::DailyGoalCompleteEndlessLevelFromStage(int stage) {
    for (const int number : Deeds::Of(Deed::ReachRound, &Counted::goals)) {
        const auto goal = static_cast<DailyType>(number);
        const auto row = Read(goal);
        if (row && row->Int("Shown") == stage) AddScoreDaily(goal, 1);
    }
}

void DailyTaskControl::OnCheckAndResetCompleteLevelWithoutFailing() {
    for (const int number : Deeds::Of(Deed::WinInARow, &Counted::goals)) {
        const auto goal = static_cast<DailyType>(number);
        const auto row = Read(goal);
        if (!row) continue;
        const bool isReached = GetScoreDaily(goal) >= row->Int("Count");
        if (!isReached || GetLevelDoneDaily(goal) == 3) SetScoreDaily(goal, 0);
    }
}
