#include "core/storage/SaveLimits.h"

#include <algorithm>

#include "core/rules/KitchenItems.h"
#include "core/rules/Restaurants.h"
#include "core/storage/PreferenceKeys.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"

namespace {
constexpr int kLevels = Restaurants.back().lastLevel;
constexpr int kHuge = 20'000'000;  // so many gems, told in coins, still fit into a number
constexpr int kBest = 3;           // stars of a level
constexpr int kLongestCooking = 60;

constexpr struct {
    const char* keys;
    int least, most;
} kLimits[] = {
    {"Levels", 1, kLevels + 1},        {"LevelUnlock", Restaurants.front().lastLevel, kLevels},
    {"LevelUp{Level}", 0, kBest},      {"numberStar{Level}", 0, kBest},
    {"PlayerStar", 0, kLevels* kBest}, {"idRestaurant", Restaurants.front().id, Restaurants.back().id},
};

void Limit(std::string_view key, int least, int most) {
    const int stored = Preferences::GetInt(key, least);
    const int possible = std::clamp(stored, least, most);
    if (stored == possible) return;
    Log::Warn("\"{}\" was stored as {}, and is {} now", key, stored, possible);
    Preferences::SetInt(key, possible);
}
}  // namespace

void MendImpossibleNumbers() {
    for (const auto& [keys, least, most] : kLimits)
        for (const std::string& key : PreferenceKeys::Family(keys)) Limit(key, least, most);
    const char* open = "LevelUnlock";
    const int whole = RestaurantOfLevel(Preferences::GetInt(open)).lastLevel;  // a restaurant opens with all its levels
    Limit(open, whole, whole);
    for (const Restaurant& restaurant : Restaurants)
        for (const KitchenItem& item : KitchenItems(restaurant)) {
            Limit(item.key, 0, item.levels.back());
            if (!item.timeKey.empty()) Limit(item.timeKey, 0, kLongestCooking);
        }
    for (const auto& [key, value] : Preferences::All()) {
        const PreferenceKey* known = PreferenceKeys::Find(key);
        const bool isCounted =
            known && known->home != PreferenceKey::Device && std::holds_alternative<int>(known->first);
        if (isCounted) Limit(key, -kHuge, kHuge);
    }
    for (const char* volume : {"SoundSetting", "MusicSetting"})
        if (const float loud = Preferences::GetFloat(volume); loud < 0 || loud > 1) Preferences::DeleteKey(volume);
}
