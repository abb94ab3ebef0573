#include "numbers/KnownFoods.h"

#include <fmt/format.h>

#include "engine/store/Preferences.h"

namespace {
std::string KeyOf(const Restaurant& restaurant) { return fmt::format("KitchenHad{}", restaurant.word); }
}  // namespace

std::optional<Foods> KnownFoods::In(const Restaurant& restaurant) {
    const std::string key = KeyOf(restaurant);
    if (!Preferences::HasKey(key)) return {};
    return static_cast<Foods>(Preferences::GetInt(key));
}

void KnownFoods::Remember(const Restaurant& restaurant, Foods foods) {
    if (In(restaurant) != foods) Preferences::SetInt(KeyOf(restaurant), static_cast<int>(foods));
}
