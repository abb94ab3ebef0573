// What the player has, and how far the player has come, as it is stored.
#pragma once

#include "core/rules/Restaurants.h"
#include "core/storage/Stored.h"

// What the player owns. Everybody reads it, and only the purse changes it.
class Holding : public Stored<int> {
public:
    using Stored<int>::Stored;

private:
    friend struct Purse;
    using Stored<int>::operator=, Stored<int>::operator+=;
};

struct PlayerProgress {
    static constexpr int kLevels = Restaurants.back().lastLevel;
    static constexpr int kFirstStreet = Restaurants.front().lastLevel;

    static inline Holding coins{"PlayerCoins", PreferenceKey::Travels};
    static inline Holding gems{"PlayerGems1", PreferenceKey::Travels};
    static inline Holding stars{"PlayerStar", PreferenceKey::Travels, 0, {0, 3 * kLevels}};  // to spend on streets
    static inline Holding hearts{"PlayerHeart", PreferenceKey::Travels, 5};
    static inline Holding tickets{"NUM_TICKET_ENDLESS", PreferenceKey::Travels};  // for night shifts

    // The highest level that may be played; one more than there are once all are won.
    static inline Stored<int> level{"Levels", PreferenceKey::Travels, 1, {1, kLevels + 1}};

    // The last level of the restaurants that are open.
    static inline Stored<int> lastOpenLevel{
        "LevelUnlock", PreferenceKey::Travels, kFirstStreet, {kFirstStreet, kLevels}};

    // The street that the map showed last.
    static inline Stored<int> street{
        "idRestaurant", PreferenceKey::Stays, Restaurants.front().id, {Restaurants.front().id, Restaurants.back().id}};

    // How well the cupcake truck is equipped.
    static inline Stored<int> truck{"LevelCupcake", PreferenceKey::Travels, 1};

    static inline Stored<int> evenings{"indexGameEnd", PreferenceKey::Travels};  // won and lost ones

    // Purchases from the player's other device were added to those of this one.
    static inline Stored<bool> isMerged{"is_merged_cloud_data", PreferenceKey::Travels};

    // The levels count in today's order of the restaurants: map/Migration.h has moved them, or they began in it.
    static inline Stored<bool> isInTodaysOrder{"rewardChangeRestaurant", PreferenceKey::Travels};
};
