// Collects what has changed since the last exchange with the account, and has to follow the player to other devices.
// Preferences reports every key that is written or deleted, and the table of keys says which of them travel.
#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/store/Preferences.h"

struct DataSyncUtils {
    // A changed value. Each key is there once, in the order in which it came first. A key that was written and then
    // deleted is in both lists.
    struct Change {
        std::string key;
        Value value;
    };
    static const std::vector<Change>& Changed();
    static const std::vector<std::string>& Deleted();
    static bool IsNeedSync() { return !Changed().empty() || !Deleted().empty(); }
    static void ClearAllKeySync();

    static void AddKeyToListDelete(std::string_view key);  // the key leaves the account, but stays on this device

    // As long as one of these lives, a saved game is being restored, and its values are no news for the account.
    class Restoring {
    public:
        Restoring() = default;
        Restoring(const Restoring&) = delete;
        Restoring& operator=(const Restoring&) = delete;
        ~Restoring() { Preferences::Announces = told_; }

    private:
        decltype(Preferences::Announces) told_ = std::exchange(Preferences::Announces, nullptr);
    };

    // Forgets the player, and keeps what belongs to the device: its account, its files, its loudness and language.
    static void ClearAllKeysWithIgnore();

    // Write through these only if the account has to hear of every deletion, also of keys that don't travel. The game
    // itself writes with Preferences.
    static void SetInt(std::string_view key, int value) { Preferences::SetInt(key, value); }
    static void SetFloat(std::string_view key, float value) { Preferences::SetFloat(key, value); }
    static void SetString(std::string_view key, std::string_view value) { Preferences::SetString(key, value); }
    static void DeleteKey(std::string_view key) {
        Preferences::DeleteKey(key);
        AddKeyToListDelete(key);
    }
};
