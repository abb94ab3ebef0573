// A pretty restaurant earns more coins, and now and then a guest leaves a gem.
#pragma once

#include "decoration/DecorateData.h"

class PlayerController;

struct DecorateBonus {
    // In percent, for a spot with something built on it.
    int PercentWisk = 0;
    int PercentCoinItem = 0;
    int PercentCoinAll = 0;  // on top, when all its looks are built

    // The two ends of the counter bring the same, and so do all other spots.
    static DecorateBonus LoadPercentItem(const DecorateData& data, Decorate_Type spot);

    static int LooksBuilt(const DecorateData& data, Decorate_Type spot);

    // The totals of the running game, anew from all spots.
    static void CheckPercentCoinGemAll(const DecorateData& data);
    static void RandomGemDecorate(const PlayerController& served);
};
