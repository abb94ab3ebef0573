/*
 * Pulls the stored whole numbers into the limits that the key table gives them, then moves the
 * last open level to the end of its restaurant. That order matters: RestaurantOfLevel gets a level
 * that the loop has already brought into range.
 */
#include "core/storage/SaveLimits.h"

#include <algorithm>

#include "core/storage/PlayerProgress.h"
#include "engine/store/Log.h"

namespace {
void Limit(std::string_view key, const PreferenceKey::Limits& limits) {
    const int stored = Preferences::GetInt(key, limits.least);
    const int possible = std::clamp(stored, limits.least, limits.most);
    if (stored == possible) return;
    Log::Warn("\"{}\" was stored as {}, and is {} now", key, stored, possible);
    Preferences::SetInt(key, possible);
}
}  // namespace

void MendImpossibleNumbers() {
    for (const auto& [key, value] : Preferences::All()) {
        const PreferenceKey* known = PreferenceKeys::Find(key);
        if (!known) continue;
        const auto& [least, most] = known->limits;
        if (std::holds_alternative<float>(known->first)) {
            // A real number out of range is deleted, not clamped, so that a new player's value
            // holds again.
            if (const float real = Preferences::GetFloat(key); real < least || real > most) Preferences::DeleteKey(key);
        } else if (std::holds_alternative<int>(known->first) && known->home != PreferenceKey::Device) {
            Limit(key, known->limits);
        }
    }
    const int whole = RestaurantOfLevel(PlayerProgress::lastOpenLevel).lastLevel;  // a restaurant opens with all levels
    Limit(PlayerProgress::lastOpenLevel.key, {whole, whole});
}
