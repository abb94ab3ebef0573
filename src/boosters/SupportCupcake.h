// The lollipop truck's figures, and the stock that it fills.
#pragma once

#include "core/wallet/GameConstan.h"

struct SupportCupcake {
    static constexpr int MAX_GEM_PASS_CUPCAKE = 40;  // gems for skipping the whole wait, however large the batch
    static constexpr int kGemsPerLollipop = 5;       // for skipping the whole wait: less than on the store's shelf
    static constexpr int LV_UPGRADE_MAX = 7;
    static constexpr const char* TIME_COUNT_CUPCAKE = "TimeCountCupcake";  // when the batch is ready; none: it is

    static inline int levelCupcake = 0;
    static inline int numberCupcakeReward = 0, numberCupcakeReward2 = 0;  // lollipops in a batch: now, once upgraded
    static inline int TIME_CUPCAKE1 = 0, TIME_CUPCAKE2 = 0;               // hours for a batch: now, once upgraded
    static inline int gemUpgrade = 0;
    static inline int gemPassCupcake = 0;  // gems for skipping what is left of the wait

    static int GetNumberCupcake() { return GameConstan::GetBooster(Booster::Lollipop); }
    static void AddNumberCupcake(int number) { GameConstan::AddBooster(Booster::Lollipop, number); }
};
