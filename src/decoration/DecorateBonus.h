// A pretty restaurant earns more coins, and now and then a guest leaves a gem.
#pragma once

#include "decoration/DecorateData.h"

class PlayerController;

struct DecorateBonus {
    // The percentages that a spot brings with something built on it.
    int PercentWisk = 0;
    int PercentCoinItem = 0;
    int PercentCoinAll = 0;  // percent more coins on top, when all of the spot's looks are built

    // The two ends of the counter bring the same, and so do all other spots.
    static DecorateBonus LoadPercentItem(const DecorateData& data, Decorate_Type spot);

    static int LooksBuilt(const DecorateData& data, Decorate_Type spot);

    // Works out anew what all spots together bring to the running game.
    static void CheckPercentCoinGemAll(const DecorateData& data);
    static void RandomGemDecorate(const PlayerController& served);
};
