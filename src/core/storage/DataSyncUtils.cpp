/*
 * Writes each value to the preferences first and then notes it as a change, until ClearAllKeySync
 * empties the notes. Writes and deletions lie in two lists, and the later call decides: a write
 * takes its key off the deletions.
 */
#include "core/storage/DataSyncUtils.h"

#include <algorithm>
#include <map>

#include "core/storage/DebugHelper.h"
#include "core/storage/KeysToDelete.h"
#include "core/storage/PreferenceKeys.h"
#include "engine/store/Preferences.h"

namespace {
using Change = DataSyncUtils::Change;

std::vector<Change> changed;
// An index into changed stays valid because that list only grows at its end or is cleared together
// with this map.
std::map<std::string, std::size_t, std::less<>> places;  // of the keys among the changes
constexpr std::vector<std::string>& deleted = KeysToDelete::listKeyNeedToDelete;

// A key that PreferenceKeys doesn't know counts as the player's: it is noted as a change, and goes
// when the player is forgotten.
bool BelongsToDevice(std::string_view key) {
    const PreferenceKey* known = PreferenceKeys::Find(key);
    return known && known->home == PreferenceKey::Device;
}

void Remember(std::string_view key, Value value) {
    if (BelongsToDevice(key)) return;
    // Without this, a key deleted earlier and now written again would still be taken off the
    // account.
    std::erase(deleted, key);
    const auto [place, isNew] = places.try_emplace(std::string(key), changed.size());
    if (isNew) {
        changed.push_back({std::string(key), std::move(value)});
    } else {
        // The key keeps its first place and takes the newest value: A=1, B=2, A=3 leaves A=3, B=2.
        changed[place->second].value = std::move(value);
    }
}
}  // namespace

void DataSyncUtils::SetInt(std::string_view key, int value) {
    Preferences::SetInt(key, value);
    Remember(key, value);
}

void DataSyncUtils::SetFloat(std::string_view key, float value) {
    Preferences::SetFloat(key, value);
    Remember(key, value);
}

void DataSyncUtils::SetString(std::string_view key, std::string_view value) {
    Preferences::SetString(key, value);
    Remember(key, std::string(value));
}

void DataSyncUtils::DeleteKey(std::string_view key) {
    Preferences::DeleteKey(key);
    KeysToDelete::AddKeyToListDelete(key);
}

// The sum is made in long long, so it can't overflow before it is clamped. With 5 stored, adding
// -8 with a least of 0 stores 0.
void DataSyncUtils::AddInt(std::string_view key, int number, int least) {
    const long long sum = static_cast<long long>(PreferenceKeys::Number(key)) + number;
    SetInt(key, static_cast<int>(std::clamp<long long>(sum, least, std::numeric_limits<int>::max())));
}

const std::vector<Change>& DataSyncUtils::Changed() { return changed; }

const std::vector<std::string>& DataSyncUtils::Deleted() { return deleted; }

void DataSyncUtils::ClearAllKeySync() {
    DebugHelper::LogError("ClearAllKeySync");
    changed.clear();
    places.clear();
    deleted.clear();
}

void DataSyncUtils::ClearAllKeysWithIgnore() {
    Preferences::Entries kept = Preferences::All();
    std::erase_if(kept, [](const auto& entry) { return !BelongsToDevice(entry.first); });
    Preferences::Replace(kept);
}
