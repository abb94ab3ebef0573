#include "core/wallet/SupportEndless.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/storage/GameDatabase.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/LevelStars.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"

namespace {
std::string KeyOf(const char* what, const Restaurant& restaurant) { return what + std::string(restaurant.capitals); }

// Each column of the table has a list, with an entry for each stage.
void Load(const char* table, std::initializer_list<std::pair<const char*, SupportEndless::List*>> lists) {
    for (const auto& [column, list] : lists) list->fill(0);
    const std::string name = table + SupportEndless::CheckNameRestaurant();
    for (int stage = 1; stage <= SupportEndless::kLastStage; ++stage) {
        const auto row = ConnectDB().Find(fmt::format("SELECT * FROM {} WHERE Level = ?", name), stage);
        if (!row) {
            Log::Error("{} has no level {}", name, stage);
            continue;
        }
        for (const auto& [column, list] : lists) (*list)[static_cast<std::size_t>(stage - 1)] = row->Int(column);
    }
}
}  // namespace

const Restaurant* SupportEndless::At(int index) {
    return index >= 0 && index < std::ssize(Restaurants) ? &Restaurants[static_cast<std::size_t>(index)] : nullptr;
}

std::string SupportEndless::CheckNameRestaurant() {
    return At(indexRestaurant) ? std::string(At(indexRestaurant)->word) : "";
}

bool SupportEndless::GetLevelRestaurant(int index) { return At(index) && GameUtils::IsEndlessOpen(*At(index)); }

bool SupportEndless::GetStarRestaurant(int index) {
    const Restaurant* restaurant = At(index);
    if (!restaurant) return false;
    const int levels = restaurant->lastLevel - restaurant->firstLevel + 1;
    return LevelStars::Of(*restaurant) == LevelStars::kMost * levels;
}

bool SupportEndless::CheckUnlockEndless(int index) {
    return At(index) && Preferences::GetInt(KeyOf("OPEN_ENDLESS_", *At(index))) == 1;
}

void SupportEndless::SetKeyUnlockEndless(int index) {
    if (At(index)) DataSyncUtils::SetInt(KeyOf("OPEN_ENDLESS_", *At(index)), 1);
}

int SupportEndless::GetHightScoreEndless() {
    return At(indexRestaurant) ? Preferences::GetInt(KeyOf("BEST_SCORE_", *At(indexRestaurant))) : 0;
}

void SupportEndless::SetHightScoreEndless(int score) {
    if (At(indexRestaurant)) DataSyncUtils::SetInt(KeyOf("BEST_SCORE_", *At(indexRestaurant)), score);
}

int SupportEndless::GetTicketEndless() { return Preferences::GetInt("NUM_TICKET_ENDLESS"); }

void SupportEndless::LoadGoalEndless() {
    Load("EndlessGameplay", {{"Arrival", &List_Time_Init_Cus},
                             {"Patience", &List_Time_Cus},
                             {"Goal", &List_Goal_Endless},
                             {"Burn", &List_Time_Burn},
                             {"VipCoins", &List_Coin_Init_Vip}});
}

void SupportEndless::LoadRewardEndless() {
    Load("EndlessReward", {{"Coins", &List_Reward_Coin},
                           {"Gems", &List_Reward_Gem},
                           {"HappyHour", &List_Reward_HappyHour},
                           {"Lollipop", &List_Reward_Lollipop},
                           {"Groceries", &List_Reward_Groceries},
                           {"Tickets", &List_Reward_Ticket},
                           {"Percent", &List_Reward_Percent_Coin}});
}

ModelReward SupportEndless::Reward(int stage, int coins) {
    if (stage < 1) return {};
    const auto entry = static_cast<std::size_t>(std::min(stage, kLastStage) - 1);
    const auto share = stage >= kLastStage ? std::int64_t{coins} * List_Reward_Percent_Coin[entry] / 100 : 0;
    return {.coin = List_Reward_Coin[entry] + static_cast<int>(share),
            .whisk = List_Reward_Gem[entry],
            .boostIce = List_Reward_HappyHour[entry],
            .boostCake = List_Reward_Lollipop[entry],
            .boostServe = List_Reward_Groceries[entry],
            .tickets = List_Reward_Ticket[entry]};
}

void SupportEndless::NoteLeft() {
    DataSyncUtils::SetInt("LostEndlessLV", 1);
    LostEndlessLV = true;
}
