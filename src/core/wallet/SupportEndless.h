// The endless mode, in which a restaurant stays open until something goes wrong. The player calls it the night shift.
#pragma once

#include <string>

#include "core/rules/Restaurants.h"
#include "core/state/MapReturn.h"
#include "core/state/Remembered.h"
#include "core/storage/PlayerProgress.h"
#include "core/wallet/NightShift.h"

struct SupportEndless {
    using State_Endless = MapReturn::State_Endless;
    using enum MapReturn::State_Endless;

    static constexpr int NumTicketAddUnlockBurger = 3;
    static constexpr int NumTicketAddUnlock = 1;

    // The night shift that the player works in or is about to choose. A number that its tables lack is 0.
    static inline Remembered<NightShift> chosen;
    static void Choose(int index);  // the restaurant's place in the list, from 0
    static constexpr int kLastStage = NightShift::kLastStage;
    using List = NightShift::List;
    static int GoalEndless();  // the coins of the night that end this stage

    // The last run, until the player has got its reward: the stage it reached, its coins and its restaurant.
    static inline Stored<int> KEY_LEVEL_ENDLESS{"KEY_LEVEL_ENDLESS", PreferenceKey::Travels};
    static inline Stored<int> COIN_EARN_ENDLESS{"COIN_EARN_ENDLESS", PreferenceKey::Travels};
    static inline Stored<int> KEY_INDEX_RESTAURANT{"KEY_INDEX_RESTAURANT", PreferenceKey::Travels};

    static const Restaurant* At(int index);    // null: no restaurant has this place in the list
    static std::string CheckNameRestaurant();  // the ending of the tables for the chosen restaurant

    static bool GetLevelRestaurant(int index);  // the player has come far enough for that restaurant's night shift
    static bool GetStarRestaurant(int index);   // every level of that restaurant has all its stars
    static bool CheckUnlockEndless(int index);  // that restaurant's night shift is paid for
    static bool IsGift(int index) { return index == 0; }  // the first restaurant's night shift is free
    static void SetKeyUnlockEndless(int index);

    static int GetHightScoreEndless();
    static void SetHightScoreEndless(int score);

    static int GetTicketEndless() { return PlayerProgress::tickets; }

    static ModelReward Reward(int stage, int coins);  // the last stage adds a share of the coins
    static void NotePaid();                           // the player has got the last run's reward

private:
    static void LoadGoalEndless();
    static void LoadRewardEndless();
};
