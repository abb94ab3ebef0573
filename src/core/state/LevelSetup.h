// What the player is about to cook: the level chosen on the map, and what the game database says about it.
#pragma once

#include <array>
#include <string>

struct LevelSetup {
    int Num_Levels = 0;  // 1 to 250; it names the restaurant too, also while decorating and upgrading
    int Num_Class = 0;   // which of the level's three stars is played for

    int isFinish = 0;           // the goal type, 1 to 20
    int STAR1 = 0;              // coins to earn, or customers to serve
    int TIME_LEVEL = 0;         // seconds left, where time is the limit
    int CUS_NUM = 0;            // customers who come, where they are the limit
    int hardLevel = 0;          // 1 on the levels that the level screen warns of
    bool isBonusLevel = false;  // it has no number
    std::string mood;           // what kind of evening it is: "rush", "families"

    int TIME_CUS = 0;                          // seconds that a customer waits
    int PercentTimeBar = 100;                  // how much of that is left when a customer arrives
    std::array<float, 2> ListTimeCusRandom{};  // shortest and longest time between two customers

    int NUM_FOOD = 0;  // kinds of orders, where no deck is dealt
    int FoodID1 = 0;   // what the kitchen offers beyond its first dish; 0 is nothing
    int FoodID2 = 0;
    int FoodID3 = 0;
    int NumCard = 0;  // above 0 the level has a card to win

    float timeCoutCombo = 0;  // seconds in which the next dish must follow
    int rewardCombo3 = 0;     // coins
    int rewardCombo4 = 0;
    int rewardCombo5 = 0;
};
