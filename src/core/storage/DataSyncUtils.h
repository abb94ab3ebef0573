// The way to write whatever must follow the player to another device: wallet, progress, upgrades, decoration. It writes
// into the preferences and remembers what changed, for whoever carries it over.
#pragma once

#include <limits>
#include <string>
#include <string_view>
#include <vector>

#include "engine/store/Database.h"

struct DataSyncUtils {
    static void SetInt(std::string_view key, int value);
    static void SetFloat(std::string_view key, float value);
    static void SetString(std::string_view key, std::string_view value);
    static void DeleteKey(std::string_view key);

    // Adds to what is stored, or to what a new player starts with. A sum too large for a number is the largest number.
    static void AddInt(std::string_view key, int number, int least = std::numeric_limits<int>::min());

    // What was written and deleted since the last clearing: each key once, in the order in which it came first. A key
    // that was written and then deleted is in both lists. What belongs to the device isn't among the writes.
    struct Change {
        std::string key;
        Value value;
    };
    static const std::vector<Change>& Changed();
    static const std::vector<std::string>& Deleted();
    static bool IsNeedSync() { return !Changed().empty() || !Deleted().empty(); }
    static void ClearAllKeySync();

    // Forgets the player, and keeps what belongs to the device: its account, its files, its loudness and language.
    static void ClearAllKeysWithIgnore();
};
