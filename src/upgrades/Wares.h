// What each restaurant's shop of upgrades sells: the items of its kitchen that have a name there.
#pragma once

#include <optional>
#include <span>
#include <string>

#include "core/rules/KitchenItems.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Payment.h"

enum class TypeUpgrade : unsigned char { Number, Price, Time, TimeAndNumber };  // what an upgrade makes better

// A ware's next rank, as the game database sells it.
struct Offer {
    int price = 0;
    int priceGem = 0;
    int levelUnlock = 0;
    int indexRecoment = 0;  // the ware with the lowest number is recommended first; 0: never
    int dbCurrent = 0;      // seconds or coins, before and after the upgrade
    int dbLevelUp = 0;

    bool IsFree() const { return price == 0 && priceGem == 0; }
    Payment FromPurse(int moreCoins = 0) const { return Payment::For(price, priceGem, moreCoins); }
};

struct Ware {
    static constexpr int kBest = KitchenItem::kBest;

    const Restaurant& restaurant;
    const KitchenItem& item;

    std::string NameKey() const;  // the key of the ware's name
    TypeUpgrade Type() const;
    int Rank() const { return item.Bought(); }
    int LevelAt(int rank) const { return item.levels.at(rank - 1); }
    bool IsBest() const { return Rank() == kBest; }
    bool IsPresent() const;  // the lesson that is running gives the ware's next rank away

    std::optional<Offer> Next() const;  // none: it is the best, or the database lacks a row, which is reported
    // Whether the shop sells this rank when so many levels are open.
    bool IsSold(const Offer& next, int levelOpen = GameConstan::GetLevelOpen()) const;
    // Whether the shop sells this rank now, and the player could pay for it at once with so many more coins.
    bool IsToBeHad(const Offer& next, int moreCoins = 0) const;
    // What the player reads of the next rank, if the purse holds so many more coins: how many are missing, or that it
    // can be bought. Empty: there is no next rank.
    std::string News(int moreCoins = 0) const;
    void Raise(const Offer& offer) const;
};

std::span<const Ware> WaresOf(const Restaurant& restaurant);

// What the game advises the player to buy: the shop's thumb points at it, and the end of an evening speaks of it. Of
// all that is sold when so many levels are open it is what the game database puts first, whatever the purse holds.
// Null: there is nothing.
const Ware* RecommendedIn(const Restaurant& restaurant, int levelOpen = GameConstan::GetLevelOpen());

// The ware that a newcomer saves for, until the cook leads to the shop, where his lesson begins with it. Null: the
// player has come further, or the game database lacks it.
const Ware* FirstWish();
