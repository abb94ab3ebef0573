// What the customers of a level will ask for: a deck of order kinds, and how often each dish may be among them before
// the deck is dealt anew. Each restaurant has a deck of its own.
#pragma once

#include <map>
#include <vector>

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"

struct Dish;

class OrderDeck {
public:
    struct Share {
        int ordered = 0;
        int atMost = 0;
    };

    // Whether guests may still ask for it tonight. All that depends on it asks here: what they order, the card with the
    // recipes, what may not be spoilt, what is taught, and what the map tells of the evening.
    bool MayBeOrdered(const Dish& dish) const;

    int kinds = 0;                       // an order is one of the kinds 1 ... kinds
    std::vector<int> listOrderFood;      // still to be dealt
    std::vector<int> listOrderFoodSave;  // the whole deck of the level
    std::map<int, Share> dishes;         // by their codes

    explicit OrderDeck(GameSupport::RESTAURANT_NAME restaurant) : restaurant_(restaurant) {}

    // In an endless run, orders and dishes are drawn freely.
    static bool IsInUse() { return !GameSetting.isEndlessLv; }

    Share& ShareOf(int dish) { return dishes[dish]; }

    void Load(int level, int stars);
    void ResetRandom();  // the whole deck comes on top of what is left of it

private:
    GameSupport::RESTAURANT_NAME restaurant_;
};

inline OrderDeck IndexFood{GameSupport::BURGER};
inline OrderDeck IndexFood8{GameSupport::CAKE_SHOP};
inline OrderDeck IndexFood2{GameSupport::MEXICAN};
inline OrderDeck IndexFood3{GameSupport::DONUT};
inline OrderDeck IndexFood7{GameSupport::DELI};
inline OrderDeck IndexFood4{GameSupport::SUSHI};
inline OrderDeck IndexFood6{GameSupport::PIZZA};
inline OrderDeck IndexFood1{GameSupport::SEAFOOD};
inline OrderDeck IndexFood9{GameSupport::ICE_CREAM};

OrderDeck& DeckOf(const Restaurant& restaurant);
