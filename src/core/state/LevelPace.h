// How fast an evening goes. LevelSetup has it as the kitchen opens, LevelRun as it becomes: the clock runs down, help
// brings more time or customers, and a night gets busier.
#pragma once

#include <array>

struct LevelPace {
    int TIME_LEVEL = 0;                        // seconds left, where time is the limit
    int CUS_NUM = 0;                           // customers who come in all, where they are the limit
    int TIME_CUS = 0;                          // seconds that a customer waits
    std::array<float, 2> ListTimeCusRandom{};  // shortest and longest time between two customers
};
