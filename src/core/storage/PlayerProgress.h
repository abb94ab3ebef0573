// What the player has, and how far the player has come, as it is stored: nobody else knows these keys. The game asks
// GameConstan and LevelStars, and each value is changed only by its owner.
#pragma once

#include "core/rules/Restaurants.h"
#include "core/storage/Stored.h"

struct GameConstan;
struct LevelStars;
struct Purse;

// A stored value that everybody reads and only its owner changes. Its key is also known to the account's copies, and to
// the code that mends a damaged save.
template <class Owner>
class KeptBy : Stored<int> {
public:
    using Stored<int>::Stored, Stored<int>::Get, Stored<int>::operator int, Stored<int>::IsThere;

private:
    friend Owner;
    friend struct BasicData;
    friend struct PlayerGameData;
    friend void MendImpossibleNumbers();
    using Stored<int>::operator=;
};

struct PlayerProgress {
    static constexpr int kLevels = Restaurants.back().lastLevel;
    static constexpr int kFirstStreet = Restaurants.front().lastLevel;
    static constexpr int kStars = 3;  // of a level
    static constexpr int kAllStars = kStars * kLevels;

    static inline KeptBy<Purse> coins{"PlayerCoins", PreferenceKey::Travels};
    static inline KeptBy<Purse> gems{"PlayerGems1", PreferenceKey::Travels};
    static inline KeptBy<Purse> stars{"PlayerStar", PreferenceKey::Travels, 0, {0, kAllStars}};  // to spend on streets
    static inline KeptBy<Purse> hearts{"PlayerHeart", PreferenceKey::Travels, 5};
    static inline KeptBy<Purse> tickets{"NUM_TICKET_ENDLESS", PreferenceKey::Travels};  // for night shifts

    // The highest level that may be played; one more than there are once all are won.
    static inline KeptBy<GameConstan> level{"Levels", PreferenceKey::Travels, 1, {1, kLevels + 1}};

    // The last level of the restaurants that are open.
    static inline KeptBy<GameConstan> lastOpenLevel{
        "LevelUnlock", PreferenceKey::Travels, kFirstStreet, {kFirstStreet, kLevels}};

    // Whether the lesson's key is stored. A copy of the progress has zeros for lessons that were still to come.
    static bool HasLearnt(std::string_view lesson) { return Preferences::GetInt(lesson) != 0; }

    // The street that the map showed last.
    static inline Stored<int> street{
        "idRestaurant", PreferenceKey::Stays, Restaurants.front().id, {Restaurants.front().id, Restaurants.back().id}};

    // How well the cupcake truck is equipped.
    static inline Stored<int> truck{"LevelCupcake", PreferenceKey::Travels, 1};

    static inline Stored<int> evenings{"indexGameEnd", PreferenceKey::Travels};  // won and lost ones

    // The levels count in today's order of the restaurants: map/Migration.h has moved them, or the player began in that
    // order.
    static inline Stored<bool> isInTodaysOrder{"rewardChangeRestaurant", PreferenceKey::Travels};

private:
    friend LevelStars;
    static inline StoredFamily starsOfLevel{"LevelUp{Level}", PreferenceKey::Travels, 0, {0, kStars}};
};
