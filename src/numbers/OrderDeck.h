// What the customers of a level will ask for: a deck of order kinds, and how often each dish may be among them before
// the deck is dealt anew. Each restaurant has a deck of its own.
#pragma once

#include <array>
#include <vector>

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"

class OrderDeck {
public:
    // Dishes with codes in a row have their columns in a row too, in the restaurant's menu table.
    struct DishColumns {
        int firstDish;
        int dishes;
        int firstColumn;
    };
    struct Share {
        int ordered = 0;
        int atMost = 0;
    };

    int kinds;                           // an order is one of the kinds 1 ... kinds
    std::vector<int> listOrderFood;      // still to be dealt
    std::vector<int> listOrderFoodSave;  // the whole deck of the level
    std::array<Share, 36> dishes{};      // by their codes

    OrderDeck(GameSupport::RESTAURANT_NAME restaurant, int kindCount, int kindColumn, DishColumns some,
              DishColumns others = {})
        : kinds(kindCount), restaurant_(restaurant), kindColumn_(kindColumn), dishColumns_{some, others} {}

    // In an endless run, orders and dishes are drawn freely.
    static bool IsInUse() { return !GameSetting.isEndlessLv; }

    Share& ShareOf(int dish) { return dishes[static_cast<std::size_t>(dish) % dishes.size()]; }

    void Load(int level, int stars);
    void ResetRandom();  // the whole deck comes on top of what is left of it

private:
    GameSupport::RESTAURANT_NAME restaurant_;
    int kindColumn_;
    std::array<DishColumns, 2> dishColumns_;
};

// clang-format off
//                                                 kinds, their column; dishes
inline OrderDeck IndexFood  (GameSupport::BURGER,      7, 11, {1,  5, 4});
inline OrderDeck IndexFood8 (GameSupport::CAKE_SHOP,  16, 19, {1, 12, 4});
inline OrderDeck IndexFood2 (GameSupport::MEXICAN,    19, 18, {1,  2, 4}, { 3, 7,  8});
inline OrderDeck IndexFood3 (GameSupport::DONUT,      19, 18, {1,  5, 4}, { 6, 5, 10});
inline OrderDeck IndexFood7 (GameSupport::DELI,       21, 15, {1,  7, 4});
inline OrderDeck IndexFood4 (GameSupport::SUSHI,      12, 25, {1, 16, 4}, {33, 2, 22});
inline OrderDeck IndexFood6 (GameSupport::PIZZA,      15, 19, {1, 12, 4});
inline OrderDeck IndexFood1 (GameSupport::SEAFOOD,    18, 17, {1,  4, 4}, { 5, 4, 10});
inline OrderDeck IndexFood9 (GameSupport::ICE_CREAM,  16, 14, {1,  3, 4}, { 4, 3,  9});
// clang-format on

OrderDeck& DeckOf(const Restaurant& restaurant);
