#include "events/goals/DailyTaskControl.h"

#include <optional>
#include <string>

#include "core/storage/GameDatabase.h"
#include "core/storage/PreferenceKeys.h"
#include "engine/store/Preferences.h"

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

void DailyTaskControl::DailyGoalCompleteEndlessLevelFromStage(int stage, DailyType t) {
    if (const auto row = Read(t); row && row->Int("Shown") == stage) AddScoreDaily(t, 1);
}

void DailyTaskControl::OnCheckAndResetCompleteLevelWithoutFailing(DailyType t) {
    const auto row = Read(t);
    const bool isToBePaid = row && GetScoreDaily(t) >= row->Int("Count") && GetLevelDoneDaily(t) != 3;
    if (row && !isToBePaid) SetScoreDaily(t, 0);
}
