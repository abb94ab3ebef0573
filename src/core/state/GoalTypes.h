// The twenty kinds of levels: what the player is after, what runs out, and what must not happen on the way.
#pragma once

#include <array>
#include <string>
#include <string_view>

#include "core/state/LevelRun.h"

namespace GameSupport {
enum LEVEL_TYPE { NO_BURN, NO_TRASH, NO_CUSTOMER_LEAVE, TIME_LIMIT, CUSTOMER_LIMIT, COIN, CUSTOMER };
}  // namespace GameSupport

struct LevelRule {
    GameSupport::LEVEL_TYPE type;
    LevelRun::TypeError broken;  // why the level was lost
    std::string_view picture;
    std::string_view text;  // text keys: before the level, and once the rule is broken
    std::string_view failure;

    std::string Icon() const { return "interface/icons/" + std::string(picture); }
};

struct GoalType {
    GameSupport::LEVEL_TYPE target;
    GameSupport::LEVEL_TYPE limit;
    const LevelRule* firstRule = nullptr;
    const LevelRule* secondRule = nullptr;

    constexpr bool Has(GameSupport::LEVEL_TYPE feature) const {
        return target == feature || limit == feature || (firstRule && firstRule->type == feature) ||
               (secondRule && secondRule->type == feature);
    }
};

namespace GoalTypes {
using namespace GameSupport;

inline constexpr LevelRule NoBurn = {NO_BURN, LevelRun::NoBurn, "no-burning", "no-burning-rule", "night-burnt"};
inline constexpr LevelRule NoTrash = {NO_TRASH, LevelRun::NoTrash, "no-bin", "no-bin-rule", "night-binned"};
inline constexpr LevelRule NoLeaving = {NO_CUSTOMER_LEAVE, LevelRun::NoCusLeave, "no-leaving", "no-leaving-rule",
                                        "night-guest-left"};

// clang-format off
inline constexpr std::array<GoalType, 20> All = {{
    {COIN,     CUSTOMER_LIMIT},                               // 1
    {COIN,     TIME_LIMIT},                                   // 2
    {COIN,     CUSTOMER_LIMIT, &NoLeaving},                   // 3
    {COIN,     TIME_LIMIT,     &NoBurn},                      // 4
    {COIN,     TIME_LIMIT,     &NoTrash},                     // 5
    {COIN,     TIME_LIMIT,     &NoLeaving},                   // 6
    {COIN,     CUSTOMER_LIMIT, &NoTrash},                     // 7
    {COIN,     CUSTOMER_LIMIT, &NoBurn},                      // 8
    {CUSTOMER, CUSTOMER_LIMIT},                               // 9
    {CUSTOMER, TIME_LIMIT},                                   // 10
    {CUSTOMER, CUSTOMER_LIMIT, &NoBurn},                      // 11
    {CUSTOMER, CUSTOMER_LIMIT, &NoTrash},                     // 12
    {CUSTOMER, TIME_LIMIT,     &NoBurn},                      // 13
    {CUSTOMER, TIME_LIMIT,     &NoTrash},                     // 14
    {COIN,     CUSTOMER_LIMIT, &NoBurn, &NoLeaving},          // 15
    {COIN,     CUSTOMER_LIMIT, &NoTrash, &NoLeaving},         // 16
    {COIN,     TIME_LIMIT,     &NoTrash, &NoLeaving},         // 17
    {COIN,     TIME_LIMIT,     &NoBurn, &NoLeaving},          // 18
    {CUSTOMER, CUSTOMER_LIMIT, &NoBurn, &NoTrash},            // 19
    {CUSTOMER, TIME_LIMIT,     &NoBurn, &NoTrash},            // 20
}};
// clang-format on

// Names for the goals that code and tests ask for. Where a name doesn't say "in time", the evening ends with its last
// guest.
inline constexpr int kCoins = 1, kCoinsInTime = 2, kGuests = 9, kGuestsInTime = 10;
inline constexpr int kNoBurningInTime = 4, kNoBinInTime = 5, kNobodyLeavesInTime = 6, kNoBin = 7, kNoBurning = 8;

// The goal type of that number, counted from 1. Null for any other number.
constexpr const GoalType* Of(int isFinish) {
    return isFinish >= 1 && isFinish <= static_cast<int>(All.size()) ? &All[isFinish - 1] : nullptr;
}
}  // namespace GoalTypes
