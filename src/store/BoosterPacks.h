// Boosters are sold for gems: by threes, and in the middle of an evening also singly.
#pragma once

#include <optional>

#include "core/rules/Boosters.h"
#include "core/rules/Reasons.h"
#include "engine/stage/Announcement.h"

struct BoosterPack {
    static constexpr int kUnits = 3;

    // For everything that shows a stock. No booster: any of them may have come with a present.
    static inline Announcement<std::optional<Booster>> restocked;
    static void Recount() { restocked({}); }

    static int Price(Booster booster);  // 0 until the game database is read; less during its sale
    static void Give(Booster booster, int units = kUnits, const Reason& why = {});
    // Pays, gives and books it.
    static bool Sell(Booster booster, int gems, BUY_LOCATION where, int units = kUnits);
};
