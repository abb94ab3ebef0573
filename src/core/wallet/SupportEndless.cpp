/*
 * Keeps the numbers of one chosen night shift and answers what the player has reached, paid and
 * earned there. Choose sets the restaurant and fills its goals and rewards from two tables;
 * GoalEndless and Reward then read from that copy, so Choose has to come first. The best night and
 * the paid mark are stored for each restaurant, under its name in capitals.
 */
#include "core/wallet/SupportEndless.h"

#include <algorithm>
#include <functional>

#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "engine/store/Log.h"

namespace {
// The value 1 means paid.
StoredFamily isPaid{"OPEN_ENDLESS_{RESTAURANT}", PreferenceKey::Travels};
StoredFamily best{"BEST_SCORE_{RESTAURANT}", PreferenceKey::Travels};  // the coins of each restaurant's best night

// The chosen restaurant's row for each stage.
void ReadStages(const char* table, const std::function<void(const Row&, std::size_t stage)>& read) {
    const std::string name = table + SupportEndless::CheckNameRestaurant();
    // Tables count stages from 1, the lists from 0: level 7 fills entry 6.
    for (int stage = 1; stage <= SupportEndless::kLastStage; ++stage) {
        const auto row = FindRow(name, "Level", stage);
        // A missing row is logged and its entries keep their zeros; the other stages are still
        // read.
        if (row) read(*row, static_cast<std::size_t>(stage - 1));
        else Log::Error("{} has no level {}", name, stage);
    }
}
}  // namespace

const Restaurant* SupportEndless::At(int index) {
    return index >= 0 && index < std::ssize(Restaurants) ? &Restaurants[static_cast<std::size_t>(index)] : nullptr;
}

std::string SupportEndless::CheckNameRestaurant() {
    return At(chosen->indexRestaurant) ? std::string(At(chosen->indexRestaurant)->word) : "";
}

bool SupportEndless::GetLevelRestaurant(int index) {
    const Restaurant* restaurant = At(index);
    if (!restaurant) return false;
    const bool isPassed = GameConstan::GetLevelOpen() > restaurant->lastLevel;
    if (restaurant->id != GameSupport::BURGER) return isPassed;

    // The first restaurant asks for two second stars, too, unless the next one is open already.
    if (GameConstan::GetLevelUnlock() > restaurant->lastLevel || GameConstan::Knows(Feature::NightShift)) return true;
    // Only the sum is tested: with a last level of 10 it takes 12 stars, and a second and a third
    // star on one level do as well as two second ones.
    return isPassed && LevelStars::Of(*restaurant) >= restaurant->lastLevel + 2;
}

bool SupportEndless::GetStarRestaurant(int index) {
    const Restaurant* restaurant = At(index);
    if (!restaurant) return false;
    return LevelStars::Of(*restaurant) == LevelStars::kMost * restaurant->CountLevels();
}

// Looks at the stored mark alone, not at IsGift; a caller that wants the free restaurant to count
// must ask for both.
bool SupportEndless::CheckUnlockEndless(int index) { return At(index) && isPaid.Of(At(index)->capitals) == 1; }

void SupportEndless::SetKeyUnlockEndless(int index) {
    if (At(index)) isPaid.Of(At(index)->capitals) = 1;
}

int SupportEndless::GetHightScoreEndless() {
    return At(chosen->indexRestaurant) ? best.Of(At(chosen->indexRestaurant)->capitals) : 0;
}

// Stores a lower score, too, so comparing it with the old best is up to the caller.
void SupportEndless::SetHightScoreEndless(int score) {
    if (At(chosen->indexRestaurant)) best.Of(At(chosen->indexRestaurant)->capitals) = score;
}

int SupportEndless::GoalEndless() {
    // LevelEndless counts from 0 and must not be negative. Anything past the last stage reads its
    // entry, so 9 becomes 6.
    return chosen->List_Goal_Endless[static_cast<std::size_t>(std::min(GameSetting.LevelEndless, kLastStage - 1))];
}

void SupportEndless::Choose(int index) {
    // A whole new NightShift clears the numbers of the last choice, which would otherwise stay
    // where a row is missing. The index must be set before loading, as ReadStages builds the
    // table's name from it.
    chosen = NightShift{.indexRestaurant = index};
    LoadGoalEndless();
    LoadRewardEndless();
}

void SupportEndless::LoadGoalEndless() {
    ReadStages("EndlessGameplay", [](const Row& row, std::size_t stage) {
        NightShift& night = chosen;
        night.List_Time_Init_Cus[stage] = row.Int("Arrival");
        night.List_Time_Cus[stage] = row.Int("Patience");
        night.List_Goal_Endless[stage] = row.Int("Goal");
        night.List_Time_Burn[stage] = row.Int("Burn");
        night.List_Coin_Init_Vip[stage] = row.Int("VipCoins");
    });
}

void SupportEndless::LoadRewardEndless() {
    ReadStages("EndlessReward", [](const Row& row, std::size_t stage) {
        Fill(chosen->List_Reward[stage], row);
        chosen->List_Reward_Percent_Coin[stage] = row.Int("Percent");
    });
}

ModelReward SupportEndless::Reward(int stage, int coins) {
    if (stage < 1) return {};
    // Reaching stage 1 pays entry 0; stage 7 and any later one pay entry 6.
    const auto entry = static_cast<std::size_t>(std::min(stage, kLastStage) - 1);
    ModelReward reward = chosen->List_Reward[entry];
    // From the last stage on, 1234 coins at 10 percent add 123, rounded down. The product is
    // worked out in 64 bits, as 30 million coins times 100 would overflow an int.
    if (stage >= kLastStage)
        reward.coin += static_cast<int>(std::int64_t{coins} * chosen->List_Reward_Percent_Coin[entry] / 100);
    return reward;
}

// Clears the stored run, so its stage and coins must be read for Reward before this call. The best
// score stays.
void SupportEndless::NotePaid() {
    for (const StoredKey* one :
         std::initializer_list<StoredKey*>{&KEY_LEVEL_ENDLESS, &COIN_EARN_ENDLESS, &KEY_INDEX_RESTAURANT})
        one->Forget();
}
