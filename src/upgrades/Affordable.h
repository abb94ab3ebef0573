// Which upgrades the purse buys as it is now.
#pragma once

#include "upgrades/Wares.h"

// A ware's next rank, if the player's coins buy it at once.
std::optional<Offer> AffordableNow(const Ware& ware);

// How many upgrades the player's coins buy at once, in all restaurants that are open.
int UpgradesWithinMeans();
