// Which upgrades the purse buys as it is now.
#pragma once

#include "upgrades/Wares.h"

// A ware's next rank, if the player's coins, and so many more, buy it at once.
std::optional<Offer> AffordableNow(const Ware& ware, int moreCoins = 0);
bool IsAnyAffordable(const Restaurant& restaurant);

// How many upgrades the player's coins buy at once, in all restaurants that are open.
int UpgradesWithinMeans();
