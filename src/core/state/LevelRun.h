// What has happened in an evening since its kitchen opened. It ends when the kitchen closes, and AfterEvening keeps the
// result.
#pragma once

#include <array>
#include <map>
#include <optional>

#include "core/rules/Boosters.h"
#include "core/rules/Reasons.h"
#include "core/state/LevelPace.h"

// The evening's counters, which Tonight::Count adds to.
struct LevelTally {
    // How many guests came and left. GameSetting::GuestsToCome tells how many are still to come.
    int total_cus = 0;         // came in
    int num_customer = 0;      // have left the counter, served or not
    int numberChacterVip = 0;  // star guests who came in this round of a night shift

    int Current_Cus = 0;     // guests who got all they wanted
    int cus_out_hungry = 0;  // guests who left hungry
    int cus_Sad = 0;         // guests who grew impatient; cus_Angry: and angry
    int cus_Angry = 0;

    int numCombo = 0;  // coins from combos; numTip: from tips
    int numTip = 0;

    // Dishes served, thrown away, burnt.
    int order_sever = 0;
    int item_trash = 0;
    int item_fire = 0;

    // How often more customers, more time and a second chance were bought.
    int need_more_cus_count = 0;
    int need_more_time_count = 0;
    int need_more_second_chance = 0;
};

// Boosters for the whole evening. The player chooses them before the evening, or in its pause.
struct ChosenBoosters {
    using Writer = struct Tonight;

    PerBooster<bool> useBoost;   // still to be paid
    PerBooster<bool> freeBoost;  // given by the lesson that brings the booster, so none of the stock is used
};

struct LevelRun : LevelTally, LevelPace {
    using Writer = struct Tonight;

    enum State : unsigned char {
        Ahead,  // the kitchen isn't open yet
        Playing,
        Offered,  // something was missed: the player is asked whether to go on
        Won,
        Lost,
    };
    enum TypeError { NoTrash, NoBurn, NoCusLeave, NoEnoughGoal };  // why a level was lost

    int LevelEndless = 0;  // how many of a night shift's rounds are reached

    State state = Ahead;                 // only LevelState changes it
    TypeError typeError = NoEnoughGoal;  // NoEnoughGoal also as long as no rule was broken
    int lengthWithHelp = 0;              // guests or seconds that the evening has, with the help so far

    int Current_Coins = 0;  // only Tonight::Earn adds coins, until the evening is won

    int coutCombo = 0;        // dishes served in quick succession
    float coutTimeCombo = 0;  // seconds since the last dish of the combo

    static constexpr int kThanks = 10;  // coins for each served customer, where customers are the goal

    // What the restaurant's decoration adds.
    int PercentTotalCoin = 0;  // percent more coins for a won level
    int PercentTotalWisk = 0;  // how many of a hundred served customers leave a gem too
    int WiskEarnDecorate = 0;  // gems that customers have left for the decoration's sake

    PerBooster<bool> atWork;          // boosters that work for the rest of the evening
    std::optional<float> burnsAfter;  // by night, seconds that something done may stay on the fire

    float happyHour = 0;  // seconds that are left of it. Until then neither patience nor the evening's clock runs
    bool IsHappyHour() const { return happyHour > 0; }

    bool isBuyNM = false;       // a broken rule was already made good
    bool costsNoHeart = false;  // hearts were endless when the evening began, or it is a newcomer's first

    std::optional<int> jarBefore;  // coins in the savings jar before the win; none: the player has no jar yet

    int coin_by_decorate = 0;  // what the restaurant's decoration added
    int whisk_3star = 0;       // gems from the lucky box

    std::array<int, 3> combos{};                // by COMBO_TYPE
    std::array<PerBooster<int>, 3> boosts{};    // by BOOST_CHANCE_TYPE
    std::array<std::map<int, int>, 3> foods{};  // by ID_FOOD_TYPE, each dish by its number
};
