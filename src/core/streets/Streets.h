// The streets of the map, one for each restaurant: how the drawings call them, and what it costs to open them.
#pragma once

#include <array>
#include <string>
#include <string_view>

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Geometry.h"

struct Street {
    std::string_view name;  // map/parts/house-burger, screens/map-burger
    int stars;
    Colour light{};  // the light on things that stand in every street and are drawn by day

    std::string Screen() const { return "screens/map-" + std::string(name); }
    std::string Emblem() const { return "map/parts/emblem-" + std::string(name); }
    std::string House() const { return "map/parts/house-" + std::string(name); }

    static const Street& Of(const Restaurant& restaurant);
    // The player may look at a restaurant that isn't open yet, but not play there.
    static bool IsOpen(const Restaurant& restaurant) { return restaurant.id <= GameSetting.GetIdResOpened(); }
    // While first stars are still to be won in this street, the player isn't led to second ones.
    static bool IsGrowing(const Restaurant& restaurant) { return GameConstan::GetLevelOpen() <= restaurant.lastLevel; }
};

inline constexpr std::array<Street, Restaurants.size()> Streets = {{{"burger", 0},
                                                                    {"cake", 17},
                                                                    {"mexican", 45, {236, 192, 184}},
                                                                    {"donut", 65, {164, 150, 228}},
                                                                    {"deli", 65},
                                                                    {"sushi", 65},
                                                                    {"pizza", 65, {224, 194, 206}},
                                                                    {"seafood", 65, {232, 194, 200}},
                                                                    {"icecream", 65}}};
static_assert(!Streets.back().name.empty(), "the last restaurant has no street here");

inline const Street& Street::Of(const Restaurant& restaurant) {
    return Streets[static_cast<std::size_t>(restaurant.id - 1)];
}

// The restaurant whose street the map shows.
inline const Restaurant& ShownRestaurant() {
    const int id = GameSetting.idRestaurant;
    return id >= GameSupport::BURGER && id <= Restaurants.back().id ? RestaurantOf(id) : Restaurants.front();
}
