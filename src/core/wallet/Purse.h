// Everything that the player gains and spends goes through here: coins, gems, tickets, stars, boosters and hearts. Each
// change is announced with its reason, for the books.
//
//     if (!Purse::Pay(kPrice, Why::Heart)) return;
//     Purse::Give({.coin = 50}, Why::EveningWon);
#pragma once

#include "core/rules/ModelReward.h"
#include "core/rules/Reasons.h"
#include "engine/stage/Announcement.h"

struct Price {
    int coin = 0;
    int whisk = 0;  // gems
    int tickets = 0;
    int stars = 0;
    // Says at once that gems can't be had without a network. Other prices lead to the store, which says so itself.
    bool asksForNetwork = false;
};

struct Purse {
    // Takes the price. False: the player has too little. Then nothing is taken, and a window offers more; a gate tells
    // how stars are won.
    static bool Pay(const Price& price, const Reason& why);
    static bool Pay(int gems, const Reason& why) { return Pay(Price{.whisk = gems}, why); }

    // Gives a present. Its stars are only shown, as stars are won in levels. isThere: the player's stocks show it at
    // once; false: they wait until it has flown there.
    static void Give(const ModelReward& reward, const Reason& why, bool isThere = true);

    // Takes a booster from the player's stock. False: none is left.
    static bool Use(Booster booster);

    // Any other change; losses are negative. Pay, Give and Use call this, too.
    static void Change(const ModelReward& change, const Reason& why, bool isThere = true);
    static void Set(Good good, int number);  // by the game's makers: from now on the player has so many

    static inline Announcement<const ModelReward&, const Reason&> changed;
    static inline Announcement<> isShown;  // everything that shows a stock, or greys out a price, updates itself
};
