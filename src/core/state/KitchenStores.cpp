/*
 * Reads and writes one kitchen's preferences, each under the restaurant's key followed by the name
 * asked for.
 */
#include "core/state/KitchenStores.h"

#include "core/storage/DataSyncUtils.h"
#include "engine/store/Preferences.h"

std::string KitchenStore::Key(std::string_view playerPrefName) const {
    return std::string(restaurant_->kitchenKey).append(playerPrefName);
}

// A product without a stored level counts as 1.
int KitchenStore::GetValues(std::string_view playerPrefName) const {
    return Preferences::GetInt(Key(playerPrefName), 1);
}

void KitchenStore::SetValues(std::string_view playerPrefName, int value) const {
    DataSyncUtils::SetInt(Key(playerPrefName), value);
}

// Without a stored time, the restaurant's cookingTime counts.
int KitchenStore::GetTime(std::string_view playerPrefName) const {
    return Preferences::GetInt(Key(playerPrefName), restaurant_->cookingTime);
}
