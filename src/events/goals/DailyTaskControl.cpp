/*
 * Keeps a score and a claim level for each daily goal in stored families, which deeds raise and
 * DailyData reads and clears.
 */
#include "events/goals/DailyTaskControl.h"

#include <optional>

#include "core/storage/GameDatabase.h"

namespace {
std::optional<Row> Read(DailyType goal) { return FindRow("DailyTask", "ID", static_cast<int>(goal)); }
}  // namespace

int DailyTaskControl::GetScoreDaily(DailyType t) { return scores.Of(t); }
void DailyTaskControl::SetScoreDaily(DailyType t, int score) { scores.Of(t) = score; }
void DailyTaskControl::AddScoreDaily(DailyType t, int n) { scores.Of(t) += n; }

void DailyTaskControl::OnAddScore(DailyType t, int delta, bool refresh) {
    AddScoreDaily(t, delta);
    if (refresh) scoreIsToBeShown(t);
}

int DailyTaskControl::GetLevelDoneDaily(DailyType t) { return levelsDone.Of(t); }
void DailyTaskControl::SetLevelDoneDaily(DailyType t, int value) { levelsDone.Of(t) = value; }

void DailyTaskControl::DailyGoalCompleteEndlessLevelFromStage(int stage, DailyType t) {
    // Only the exact round counts: with Shown at 10, round 10 adds one, and 9 or 11 add nothing.
    if (const auto row = Read(t); row && row->Int("Shown") == stage) AddScoreDaily(t, 1);
}

void DailyTaskControl::OnCheckAndResetCompleteLevelWithoutFailing(DailyType t) {
    const auto row = Read(t);
    // A reward that is reached but not claimed outlives the break: with Count 5, a score of 5
    // stays, while 4 falls to 0. After the claim, the score is cleared as well.
    const bool isToBePaid = row && GetScoreDaily(t) >= row->Int("Count") && GetLevelDoneDaily(t) != kClaimed;
    if (row && !isToBePaid) SetScoreDaily(t, 0);
}
