#include "core/wallet/GameData.h"

#include <fmt/format.h>

#include "core/storage/PreferenceKeys.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/SupportEndless.h"
#include "core/wallet/TimerHeart.h"
#include "engine/store/Preferences.h"

std::string GameData::language() { return Preferences::GetString("DEFAULT_LANGUAGE", "EN"); }

int GameData::countTotalWinLevel() { return PreferenceKeys::Number("total_win_level_happiness"); }
void GameData::countTotalWinLevel(int value) { Preferences::SetInt("total_win_level_happiness", value); }

int GameData::totalCoinPantry() { return PreferenceKeys::Number("TOTAL_COIN_PANTRY"); }
void GameData::totalCoinPantry(int value) { Preferences::SetInt("TOTAL_COIN_PANTRY", value); }

int GameData::totalDaysCompleteDailyGoal() { return PreferenceKeys::Number("TOTAL_DAYS_COMPLETE_DAILY_GOAL"); }
void GameData::totalDaysCompleteDailyGoal(int value) { Preferences::SetInt("TOTAL_DAYS_COMPLETE_DAILY_GOAL", value); }

void GameData::OnRewardByModelReward(const ModelReward& modelReward, bool refresh) {
    if (modelReward.coin > 0) GameConstan::AddCoin(modelReward.coin, refresh);
    if (modelReward.whisk > 0) GameConstan::AddGem(modelReward.whisk, refresh);
    if (modelReward.tickets > 0) SupportEndless::AddTicketEndless(modelReward.tickets);
    for (const BoosterRow& row : Boosters)
        if (const int number = modelReward.boosters[row.id]; number > 0) GameConstan::AddBooster(row.id, number);
    if (modelReward.hearts > 0) GameConstan::AddHeart(modelReward.hearts);
    if (const int seconds = modelReward.infiniteHeart; seconds > 0) TimerHeart::OnAddSeconds(seconds);
}

void GameData::SetDouble(std::string_view key, double value) { Preferences::SetString(key, DoubleToString(value)); }

std::string GameData::DoubleToString(double target) { return fmt::format("{}", target); }
