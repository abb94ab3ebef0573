// Counts what happens in a level, from its start to its end.
#pragma once

#include <array>
#include <map>

#include "core/rules/Boosters.h"
#include "core/rules/Reasons.h"

struct SupportTracking {
    // Customers who came, got all they wanted, grew impatient, grew angry, left hungry.
    int total_cus = 0;
    int cus_serve = 0;
    int cus_Sad = 0;
    int cus_Angry = 0;
    int cus_out_hungry = 0;

    // Dishes served, thrown away, burnt.
    int order_sever = 0;
    int item_trash = 0;
    int item_fire = 0;

    // How often more customers, more time and a second chance were bought.
    int need_more_cus_count = 0;
    int need_more_time_count = 0;
    int need_more_second_chance = 0;

    int coin_by_decorate = 0;  // what the restaurant's decoration added
    int whisk_3star = 0;       // gems from the lucky box

    std::array<int, 3> combos{};                // by COMBO_TYPE
    std::array<PerBooster<int>, 3> boosts{};    // by BOOST_CHANCE_TYPE
    std::array<std::map<int, int>, 3> foods{};  // by ID_FOOD_TYPE, each dish by its number

    static void CountCombo(COMBO_TYPE type);
    static void CountIdFoodByType(ID_FOOD_TYPE type, int idFood);
    static void BoostChange(BOOST_CHANCE_TYPE boostChangeType, Booster booster, int valueChange);
    static void ResetKeyTracking();
};

inline struct SupportTracking SupportTracking;
