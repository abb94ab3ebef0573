// Takes gems from the player and gives them: the gem book notes why, and the statistics how many. Upgrades are paid by
// GameConstan::BuyUpgrade.
//
//     if (!Purse::Pay(kPrice, EVENT_NAME::BUY_HEART)) return;
//     GameConstan::AddHeart(1);
#pragma once

#include <optional>
#include <string_view>

#include "core/rules/Reasons.h"
#include "engine/stage/Announcement.h"

struct Purse {
    // With too few gems it takes none, shows the way to the store, and says false. What is free is simply granted.
    static bool Pay(int gems, EVENT_NAME reason, std::string_view what = {}, std::optional<BUY_LOCATION> where = {});

    static void Give(int gems, EVENT_NAME reason, std::string_view what = {});

    // For the books: so many gems more or fewer, why, what exactly was bought or done, and in which shop.
    static inline Announcement<int, EVENT_NAME, std::string_view, std::optional<BUY_LOCATION>> changed;
};
