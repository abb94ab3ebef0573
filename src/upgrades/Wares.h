// What each restaurant's shop of upgrades sells: the items of its kitchen, with their names and what tells them apart.
#pragma once

#include <array>
#include <optional>
#include <span>
#include <string_view>

#include "core/state/KitchenItems.h"

enum class TypeUpgrade : unsigned char { Number, Price, Time, TimeAndNumber };  // what gets better

// A ware's next rank, as the game database sells it.
struct Offer {
    int price = 0;
    int priceGem = 0;
    int levelUnlock = 0;
    int indexRecoment = 0;  // 1 is recommended first; 0 never
    int dbCurrent = 0;      // seconds or coins, now and then
    int dbLevelUp = 0;
};

struct Ware {
    static constexpr int kBest = 3;

    GameSupport::RESTAURANT_NAME shop;
    int idProduct;
    std::string_view keyTranslate;
    std::array<int, kBest> places = {1, 2, 3};  // pans, plates, glasses or portions at each rank
    int bestLevel = 0;                          // stored at the best rank, where that isn't the next number

    const KitchenItem& Item() const;
    TypeUpgrade Type() const;
    int Rank() const;  // by its own key alone
    int LevelAt(int rank) const;
    bool IsBest() const { return Rank() == kBest; }
    bool IsBurgerPlate() const { return Item().key == "Disk1"; }  // the lessons give it away

    std::optional<Offer> Next() const;  // none: it is the best, or the database lacks a row, which is reported
    void Raise(const Offer& offer) const;
};

std::span<const Ware> WaresOf(const Restaurant& restaurant);  // in the order of its tiles
