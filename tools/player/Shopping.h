// The kitchen as the player's purse allows: what a player who has come to a level will have bought.
#pragma once

struct Restaurant;
struct Ware;

enum class Upgrades : unsigned char { Own, None, Full };

// Into the preferences, where the game finds them.
void BuyUpgrades(int level, int stars, Upgrades upgrades);

int CoinsLeftAt(int level);  // when all those upgrades are bought

// Of what the player's own purse is enough for, the one that the shop points out first. None: null.
const Ware* NextPurchase(const Restaurant& restaurant);

int CheapestUpgrade(const Restaurant& restaurant);  // its price, of those that are sold by now; none: 0
