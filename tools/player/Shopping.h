// The kitchen as the player's purse allows: what a player who has come to a level will have bought.
#pragma once

struct Restaurant;
struct Ware;

enum class Upgrades : unsigned char { Own, None, Full };

// Stores the upgrades in the preferences, where the game finds them.
void BuyUpgrades(int level, int stars, Upgrades upgrades);

int CoinsLeftAt(int level);  // when all those upgrades are bought

// What the shop recommends, if the player's own purse is enough for it. Else null.
const Ware* NextPurchase(const Restaurant& restaurant);

int PriceOfNext(const Restaurant& restaurant);  // the price of what the shop recommends; 0: it recommends nothing
