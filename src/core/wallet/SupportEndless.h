// The endless mode, in which a restaurant stays open until something goes wrong. The player calls it the night shift.
#pragma once

#include <array>
#include <string>

#include "core/rules/ModelReward.h"
#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
#include "core/storage/PreferenceKeys.h"
#include "core/wallet/WalletNews.h"

struct SupportEndless {
    static constexpr int kLastStage = 7;  // the last stage has no goal, and goes on for ever
    using List = std::array<int, kLastStage>;

    enum State_Endless { Normal, Decorate, Upgrade };
    static inline State_Endless StateEndless = Normal;  // which shop the endless popup has sent the player to
    static inline int Id_Restaurant_Click = 0;          // the restaurant whose popup has sent the player to a shop
    static inline bool isTutorial = false;              // the map's lesson leads to the first run

    static constexpr const int& PriceUnlock = GameSetting.PriceUnlock;
    static constexpr const int& PriceCoinUnlock = GameSetting.PriceCoinUnlock;
    static constexpr const int& priceBuyX1 = GameSetting.priceBuyX1;
    static constexpr const int& priceBuyX3 = GameSetting.priceBuyX3;
    static constexpr int NumTicketAddUnlockBurger = 3;
    static constexpr int NumTicketAddUnlock = 1;

    static inline int indexRestaurant = 0;                                // the restaurant of the run, from 0
    static constexpr const int& LevelEndless = GameSetting.LevelEndless;  // the stage of the run, from 0
    static int GoalEndless();                                             // the run's coins that end this stage

    // By stage. Times are seconds.
    static inline List List_Time_Init_Cus{}, List_Time_Cus{}, List_Goal_Endless{}, List_Time_Burn{};
    static inline List List_Coin_Init_Vip{};  // coins from one star guest to the next, in the stage after
    // What is paid for reaching stage 1, 2, …
    static inline std::array<ModelReward, kLastStage> List_Reward;
    static inline List List_Reward_Percent_Coin{};

    // What a run leaves behind until it is paid.
    static constexpr const char* KEY_LEVEL_ENDLESS = "KEY_LEVEL_ENDLESS";
    static constexpr const char* COIN_EARN_ENDLESS = "COIN_EARN_ENDLESS";
    static constexpr const char* KEY_INDEX_RESTAURANT = "KEY_INDEX_RESTAURANT";
    static constexpr const char* KEY_OPEN_ENDLESS = "KEY_OPEN_ENDLESS";

    static const Restaurant* At(int index);    // none: no restaurant has this place in the list
    static std::string CheckNameRestaurant();  // what the tables of the run's restaurant end in

    static bool GetLevelRestaurant(int index);            // the player has come far enough
    static bool GetStarRestaurant(int index);             // every level has all its stars
    static bool CheckUnlockEndless(int index);            // that restaurant's endless mode is paid for
    static bool IsGift(int index) { return index == 0; }  // nobody pays for the first one, told of it or not
    static void SetKeyUnlockEndless(int index);

    static int GetHightScoreEndless();
    static void SetHightScoreEndless(int score);

    static int GetTicketEndless();
    static void AddTicketEndless(int number) {
        PreferenceKeys::Add("NUM_TICKET_ENDLESS", number);
        if (number > 0) WalletNews.ticketsGiven();
    }

    // The chosen restaurant's lists. What its tables lack is 0.
    static void LoadGoalEndless();
    static void LoadRewardEndless();

    static ModelReward Reward(int stage, int coins);  // the last stage adds a share of the coins
    static void NoteLeft();                           // the player went from a run to the map
};
