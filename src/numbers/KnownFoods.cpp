/*
 * Stores one set of foods per restaurant, as the bits of an int.
 */
#include "numbers/KnownFoods.h"

#include "core/storage/Stored.h"

namespace {
StoredFamily known{"KitchenHad{Restaurant}", PreferenceKey::Travels};
}  // namespace

std::optional<Foods> KnownFoods::In(const Restaurant& restaurant) {
    const auto foods = known.Of(restaurant.word);
    return foods.IsThere() ? std::optional(static_cast<Foods>(foods)) : std::nullopt;
}

void KnownFoods::Remember(const Restaurant& restaurant, Foods foods) {
    // A missing list differs from every set, even from 0, so an empty set is stored too.
    if (In(restaurant) != foods) known.Of(restaurant.word) = static_cast<int>(foods);
}
