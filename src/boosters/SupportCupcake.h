// The lollipop truck's figures, and the stock that it fills.
#pragma once

#include "core/storage/Deadline.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"

struct SupportCupcake {
    static constexpr int MAX_GEM_PASS_CUPCAKE = 40;  // gems for skipping the whole wait, however large the batch
    static constexpr int kGemsPerLollipop = 5;       // gems per lollipop for skipping the wait: fewer than in the store
    static constexpr int LV_UPGRADE_MAX = 7;
    // When the batch is ready. No date: the batch waits to be collected.
    static const Deadline TIME_COUNT_CUPCAKE;

    // What a truck of one level does.
    int numberCupcakeReward = 0;  // lollipops in a batch
    int hours = 0;                // hours that a batch takes
    int gemUpgrade = 0;           // gems for the truck's next level

    static int levelCupcake();            // the level of the player's truck
    static SupportCupcake Of(int level);  // a truck of that level, as the game database has it
    static SupportCupcake Now() { return Of(levelCupcake()); }
    static double WholeWait() { return Now().hours * 3600.0; }  // seconds that a whole batch takes

    static int GetNumberCupcake() { return GameConstan::GetBooster(Booster::Lollipop); }
    static void AddNumberCupcake(int number) { Purse::Give({.boosters = {{Booster::Lollipop, number}}}, Why::Truck); }
};
