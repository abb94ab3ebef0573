// What the next kitchen opens for, or the one that is open: the level chosen on the map, what the game database says
// about it, and what kind of evening it is. LevelReader makes a fresh one for each choice. What has become of the last
// evening, and in which level, LevelRun tells.
#pragma once

#include <array>
#include <string>

#include "core/rules/Boosters.h"
#include "core/rules/Restaurants.h"
#include "core/state/EveningKind.h"

struct LevelSetup : EveningKind {
    int Num_Levels = 0;  // 1 to 250; it names the restaurant too, also while decorating and upgrading
    int Num_Class = 0;   // which of the level's three stars is played for

    const Restaurant& ChosenRestaurant() const { return RestaurantOfLevel(Num_Levels); }

    bool staysFree = false;  // an evening that cost no heart begins anew, and costs none again

    int isFinish = 0;          // the goal type, 1 to 20
    int STAR1 = 0;             // coins to earn, or customers to serve
    int PercentTimeBar = 100;  // how much of a customer's patience is left on arrival
    int hardLevel = 0;         // 1 on the levels that the level screen warns of
    std::string mood;          // what kind of evening it is: "rush", "families"

    int NUM_FOOD = 0;  // kinds of orders, where no deck is dealt
    int FoodID1 = 0;   // what the kitchen offers beyond its first dish; 0 is nothing
    int FoodID2 = 0;
    int FoodID3 = 0;
    int NumCard = 0;  // above 0 the level has a card to win
};

// How a level begins, and how it goes on: a clock runs down, time, customers and boosters can be bought, and a night
// gets busier.
struct LevelPace {
    int TIME_LEVEL = 0;                        // seconds left, where time is the limit
    int CUS_NUM = 0;                           // customers who come in all, where they are the limit
    int TIME_CUS = 0;                          // seconds that a customer waits
    std::array<float, 2> ListTimeCusRandom{};  // shortest and longest time between two customers

    // Boosters for the whole evening.
    PerBooster<bool> useBoost;   // chosen, before it or in its pause, and still to be paid
    PerBooster<bool> freeBoost;  // given by the lesson that brings them: they cost none of the stock
};
