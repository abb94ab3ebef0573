// The diary's longer records: what each coin, gem and ticket came or went for, and how a level was played.
#pragma once

#include <string_view>

#include "core/rules/Reasons.h"

struct MyFirebaseTracking {
    // Call these after the purse has changed. The amount is above 0 for what the player got, and below 0 for what is
    // gone.
    static void CoinChange(EVENT_COIN reason, std::string_view desc, std::string_view detail, int amount);
    static void WhiskChange(EVENT_NAME reason, std::string_view desc, std::string_view detail, int amount);
    static void TicketChange(EVENT_TICKET reason, std::string_view desc, std::string_view detail, int amount);
    static void BoostEarn(BOOST_CHANCE_LOCATION location);

    static void LevelStart();
    static void Level_Retry(std::string_view typeReplay, int costRetry, int numReplay);
    // How a level ended, with the evening's statistics.
    static void LevelComplete();
    static void LevelLose();
    static void LevelQuit();
};
