// The chosen evening, as it is planned: its level, what the game database says about it, and what kind of evening it
// is. LevelReader makes a fresh one for each choice; LevelRun tells how the evening then goes.
#pragma once

#include <string>

#include "core/rules/Restaurants.h"
#include "core/state/EveningKind.h"
#include "core/state/LevelPace.h"

struct LevelSetup : EveningKind {
    using Writer = struct LevelReader;

    int Num_Levels = 0;  // 1 to 250. Also tells the restaurant while the player decorates or upgrades it
    int Num_Class = 0;   // which of the level's three stars is played for

    const Restaurant& ChosenRestaurant() const { return RestaurantOfLevel(Num_Levels); }

    bool staysFree = false;  // an evening that cost no heart costs none when it begins anew, either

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

    LevelPace paceAtOpening;
};
