// The six boosters as they are sold: by threes, for gems.
#pragma once

#include <span>

#include "core/rules/KindBoost.h"
#include "core/rules/Reasons.h"
#include "core/state/Economy.h"
#include "engine/stage/Announcement.h"

struct BoosterPack {
    static constexpr int kUnits = 3;

    KindBoost kind;
    int Economy::*price;  // 0 until the game database is read
    int (*stock)();
    void (*add)(int);
    const char* unlockKey;  // the lesson that brings it
    const char* buttonKey;  // the shelf's button asks for this one first
    int level;              // … which comes here
    const char* title;
    const char* content;
    const char* icon;
    BOOST_TYPE event;

    // For everything that shows a stock.
    static inline Announcement<KindBoost> restocked;
    static void Recount() { restocked(KindBoost::None); }  // any of them may have come with a present

    static std::span<const BoosterPack> All();
    static const BoosterPack* Of(KindBoost kind);  // none: it is no booster

    int Price() const;
    bool IsUnlocked() const;
    void Give(int units = kUnits) const;
    bool Sell(int gems, BUY_LOCATION where, int units = kUnits) const;  // pays, gives and books it
};
