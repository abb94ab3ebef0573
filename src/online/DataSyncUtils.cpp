/*
 * Gathers the keys that were written or deleted, by standing in as the listener of Preferences.
 * Remember sorts each report into the list of changes or that of deletions, after dropping keys
 * that don't travel. Both lists live in memory only and grow until ClearAllKeySync empties them.
 */
#include "online/DataSyncUtils.h"

#include <algorithm>
#include <map>

#include "core/storage/PreferenceKeys.h"
#include "online/DebugHelper.h"

namespace {
using Change = DataSyncUtils::Change;

std::vector<Change> changed;
std::map<std::string, std::size_t, std::less<>> places;  // where each changed key stands in the list of changes
std::vector<std::string> deleted;

void Remember(std::string_view key, const Value* value) {
    if (!PreferenceKeys::Is(key, PreferenceKey::Travels)) return;
    if (!value) return DataSyncUtils::AddKeyToListDelete(key);
    // A key that is written again is no longer a deletion. A later write replaces the value in
    // place, so the key keeps its first position.
    std::erase(deleted, key);
    const auto [place, isNew] = places.try_emplace(std::string(key), changed.size());
    if (isNew) changed.push_back({std::string(key), *value});
    else changed[place->second].value = *value;
}

// Listens from before the game begins, so that no write is missed.
[[maybe_unused]] const bool isListening = [] {
    Preferences::Announces = Remember;
    return true;
}();
}  // namespace

const std::vector<Change>& DataSyncUtils::Changed() { return changed; }

const std::vector<std::string>& DataSyncUtils::Deleted() { return deleted; }

void DataSyncUtils::ClearAllKeySync() {
    DebugHelper::LogError("ClearAllKeySync");
    changed.clear();
    // The positions must go together with the list, or the next write to a known key would index
    // past its end.
    places.clear();
    deleted.clear();
}

void DataSyncUtils::AddKeyToListDelete(std::string_view key) {
    if (std::ranges::count(deleted, key) == 0) deleted.emplace_back(key);
}

void DataSyncUtils::ClearAllKeysWithIgnore() {
    Preferences::Entries kept = Preferences::All();
    std::erase_if(kept, [](const auto& entry) { return !PreferenceKeys::Is(entry.first, PreferenceKey::Device); });
    Preferences::Replace(kept);
}
