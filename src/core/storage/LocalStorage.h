// Values that stay on this device and aren't part of the progress: those of the game itself under their plain key,
// those of the user under a key of their own.
#pragma once

#include <string>
#include <string_view>

#include "engine/store/Preferences.h"

struct LocalStorage {
    static constexpr std::string_view kUser = "uidUID_";

    static std::string GetKey(std::string_view key) { return std::string(kUser).append(key); }

    static int GetInt(std::string_view key, int defaultValue = 0) {
        return Preferences::GetInt(GetKey(key), defaultValue);
    }
    static float GetFloat(std::string_view key, float defaultValue = 0) {
        return Preferences::GetFloat(GetKey(key), defaultValue);
    }
    static std::string GetString(std::string_view key, std::string_view defaultValue = {}) {
        return Preferences::GetString(GetKey(key), defaultValue);
    }
    static void SetInt(std::string_view key, int value) { Preferences::SetInt(GetKey(key), value); }
    static void SetFloat(std::string_view key, float value) { Preferences::SetFloat(GetKey(key), value); }
    static void SetString(std::string_view key, std::string_view value) { Preferences::SetString(GetKey(key), value); }
    static bool HasKey(std::string_view key) { return Preferences::HasKey(GetKey(key)); }
    static void DeleteKey(std::string_view key) { Preferences::DeleteKey(GetKey(key)); }

    static std::string GetGlobalString(std::string_view key, std::string_view defaultValue = {}) {
        return Preferences::GetString(key, defaultValue);
    }
    static void SetGlobalString(std::string_view key, std::string_view value) { Preferences::SetString(key, value); }
};
