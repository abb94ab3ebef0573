// The kitchen as the player's purse allows: what somebody who has come to a level will have bought.
#pragma once

#include <string_view>

enum class Upgrades : unsigned char { Own, None, Full };

// Into the preferences, where the game finds them.
void BuyUpgrades(int level, int stars, Upgrades upgrades);

// For the kitchen in which a level is played next: what the player's own coins are enough for, as the shop points it
// out.
void GoShopping(int level);
