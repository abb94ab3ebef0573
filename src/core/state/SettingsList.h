// The settings that may change without a new version of the game: switches, paces and texts, in a property list. A list
// that the device has fetched comes before the one that ships with the game.
#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "core/storage/Stored.h"

struct SettingsList {
    static inline Stored<std::string> fetched{"PATH_PLIST", PreferenceKey::Device};  // the file; none: the game's own

    // Brings them to where the game looks for them, the preferences. What the list lacks stays as it was.
    static void saveContentPlist();
    static inline bool isCompleteDownloadPlist = false;  // it has done so since the game was started

    // Some settings are rarely asked for, and stay in the list.
    static std::optional<std::string> Find(const std::string& key);
};
