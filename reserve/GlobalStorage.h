// The game's own values of any kind, under their plain key: LocalStorage reads and writes only its texts.
#pragma once

#include "core/storage/LocalStorage.h"
#include "engine/store/Log.h"

struct GlobalStorage : LocalStorage {
    static int GetGlobalInt(std::string_view key, int defaultValue = 0) {
        return Preferences::GetInt(key, defaultValue);
    }
    static float GetGlobalFloat(std::string_view key, float defaultValue = 0) {
        return Preferences::GetFloat(key, defaultValue);
    }
    static void SetGlobalInt(std::string_view key, int value) { Preferences::SetInt(key, value); }
    static void SetGlobalFloat(std::string_view key, float value) { Preferences::SetFloat(key, value); }
    static bool HasGlobalKey(std::string_view key) { return Preferences::HasKey(key); }
    static void DeleteGlobalKey(std::string_view key) { Preferences::DeleteKey(key); }
    static void DeleteGlobalAll() { Preferences::DeleteAll(); }  // the user's, too

    static void Save() {
        Log::Info("All values are saved");
        Preferences::Save();
    }
};
