// All that the player gains and spends goes through here: coins, gems, tickets, boosters and hearts. Each change is
// announced with its reason, for the statistics.
//
//     if (!Purse::Pay(kPrice, EVENT_NAME::BUY_HEART)) return;
//     Purse::Give({.coin = 50}, {.coins = EVENT_COIN::WIN_LEVEL});
#pragma once

#include "core/rules/ModelReward.h"
#include "core/rules/Reasons.h"
#include "engine/stage/Announcement.h"

struct Price {
    int coin = 0;
    int whisk = 0;  // gems
    int tickets = 0;
    int stars = 0;
};

struct Purse {
    // With too few it takes nothing, shows the way to more, and says false; of stars only the gate tells how they are
    // won. What is free is simply granted.
    static bool Pay(const Price& price, const Reason& why);
    static bool Pay(int gems, EVENT_NAME reason, std::string_view what = {}, std::optional<BUY_LOCATION> where = {}) {
        return Pay(Price{.whisk = gems}, {.gems = reason, .what = what, .where = where});
    }

    // With refresh the map's top bar shows the new sums at once, without it they are still on their way there.
    static void Give(const ModelReward& reward, const Reason& why, bool refresh = true);

    // From the player's stock. With none left it says false.
    static bool Use(Booster booster);

    static inline Announcement<const ModelReward&, const Reason&> changed;  // what was spent is below 0
};
