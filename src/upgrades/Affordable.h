// Which upgrades the purse buys as it is now.
#pragma once

#include <vector>

#include "upgrades/Wares.h"

// A ware's next rank, if the player's coins buy it at once. moreCoins: coins that are still to come.
std::optional<Offer> AffordableNow(const Ware& ware, int moreCoins = 0);
bool IsAnyAffordable(const Restaurant& restaurant);

// The prices of all upgrades that are sold now, in all restaurants that are open. None of them costs gems.
std::vector<int> UpgradesForCoins();
