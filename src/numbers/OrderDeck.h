// What the customers of a level will ask for: a deck of order kinds, and how often each dish may be among them before
// the deck is dealt anew.
#pragma once

#include <map>
#include <vector>

#include "core/state/GameSetting.h"
#include "core/state/Remembered.h"

struct Dish;

struct OrderDeck {
    struct Share {
        int ordered = 0;
        int atMost = 0;
        bool IsUsedUp() const { return ordered >= atMost; }
    };

    // Whether the dish may still be ordered, when so many guests have yet to order. Orders, the recipe card, lessons
    // and the bin ask here.
    bool MayBeOrdered(const Dish& dish, int guests) const;
    bool HasOnTheMenu(const Dish& dish) const;  // some guest of this evening may ask for it

    int kinds = 0;                       // how many kinds of orders there are, counted from 1
    std::vector<int> listOrderFood;      // the kinds of orders that are still to be dealt
    std::vector<int> listOrderFoodSave;  // the whole deck of the level
    std::map<int, Share> dishes;         // how often each dish may be ordered, by its code

    static bool IsInUse() { return GameSetting.dealsOrders; }

    Share& ShareOf(int dish) { return dishes[dish]; }

    void Load(int level, int stars);
    void ResetRandom();  // puts the whole deck on top of what is left of it
};

// The deck of tonight's orders. Each restaurant has its own name for it.
inline Remembered<OrderDeck> IndexFood;
inline constexpr Remembered<OrderDeck>&IndexFood8 = IndexFood, &IndexFood2 = IndexFood, &IndexFood3 = IndexFood,
                 &IndexFood7 = IndexFood, &IndexFood4 = IndexFood, &IndexFood6 = IndexFood, &IndexFood1 = IndexFood,
                 &IndexFood9 = IndexFood;
