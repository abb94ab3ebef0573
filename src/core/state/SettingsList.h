// The settings that may change without a new version of the game: switches, paces and texts, in a property list. A list
// that the device has fetched comes before the one that ships with the game.
#pragma once

#include <string>

#include "core/storage/Stored.h"

struct SettingsList {
    static inline Stored<std::string> fetched{"PATH_PLIST", PreferenceKey::Device};  // the file; none: the game's own

    // Takes over a new list. Most settings are copied to the preferences. A setting that the list lacks stays there as
    // it was.
    static void saveContentPlist();
    static inline bool isCompleteDownloadPlist = false;  // a new list was taken over since the game was started

    static std::string Text(const std::string& key);  // empty: the list has no such setting
};
