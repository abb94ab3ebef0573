// Which upgrades the purse buys as it is now.
#pragma once

#include <vector>

#include "upgrades/Wares.h"

// A ware's next rank, if the player's coins, and so many more, buy it at once.
std::optional<Offer> AffordableNow(const Ware& ware, int moreCoins = 0);
bool IsAnyAffordable(const Restaurant& restaurant);

// What the upgrades cost that are sold now, in all restaurants that are open. None of them costs gems.
std::vector<int> UpgradesForCoins();
