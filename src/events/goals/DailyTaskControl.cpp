#include "events/goals/DailyTaskControl.h"

#include <optional>
#include <string>

#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"
#include "core/storage/PreferenceKeys.h"
#include "engine/store/Preferences.h"

namespace {
using enum DailyType;

constexpr std::initializer_list<DailyType> kWithoutFailing = {Type27, Type38, Type49};

std::string Key(const char* what, DailyType goal) { return what + std::to_string(static_cast<int>(goal)); }

void Count(std::initializer_list<DailyType> goals, int number = 1) {
    for (const DailyType goal : goals) DailyTaskControl::AddScoreDaily(goal, number);
}

void CountInLevel(std::initializer_list<DailyType> goals) {
    if (!GameSetting.isEndlessLv) Count(goals);
}

void CountInEndlessRun(std::initializer_list<DailyType> goals) {
    if (GameSetting.isEndlessLv) Count(goals);
}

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

void DailyTaskControl::DailyGoalPurchaseUpgrade() { Count({Type3, Type12}); }

void DailyTaskControl::OnAddScoreUseXBoost(Booster booster) {
    CountInLevel({Type1, Type10, Type19});
    if (const int its = About(booster).goal) CountInLevel({static_cast<DailyType>(its)});
}
void DailyTaskControl::OnAddScoreServeCustomer() { CountInLevel({Type4, Type13, Type22}); }
void DailyTaskControl::OnAddScoreAddTopping() { CountInLevel({Type2, Type11, Type20}); }

void DailyTaskControl::DailyGoalServeBurgers() { CountInEndlessRun({Type29, Type40, Type51}); }
void DailyTaskControl::DailyGoalServeCakes() { CountInEndlessRun({Type30, Type41, Type52}); }
void DailyTaskControl::DailyGoalServeRolls() { CountInEndlessRun({Type31, Type42, Type53}); }
void DailyTaskControl::DailyGoalServeQuesadillas() { CountInEndlessRun({Type32, Type43, Type54}); }
void DailyTaskControl::DailyGoalServeDonuts() { CountInEndlessRun({Type33, Type44, Type55}); }
void DailyTaskControl::DailyGoalServeSandWiches() { CountInEndlessRun({Type34, Type45, Type56}); }
void DailyTaskControl::DailyGoalServePizza() { CountInEndlessRun({Type35, Type46, Type57}); }
void DailyTaskControl::DailyGoalServeShrimps() { CountInEndlessRun({Type36, Type47, Type58}); }
void DailyTaskControl::DailyGoalServeSundaes() { CountInEndlessRun({Type37, Type48, Type59}); }

void DailyTaskControl::DailyGoalCompleteEndlessLevelFromStage(int stage) {
    for (const DailyType goal : {Type28, Type39, Type50}) {
        const auto row = Read(goal);
        if (row && row->Int("Shown") == stage) AddScoreDaily(goal, 1);
    }
}

void DailyTaskControl::DailyGoalCompleteLevelWithoutFailing() { Count(kWithoutFailing); }

void DailyTaskControl::OnCheckAndResetCompleteLevelWithoutFailing() {
    for (const DailyType goal : kWithoutFailing) {
        const auto row = Read(goal);
        if (!row) continue;
        const bool isReached = GetScoreDaily(goal) >= row->Int("Count");
        if (!isReached || GetLevelDoneDaily(goal) == 3) SetScoreDaily(goal, 0);
    }
}
