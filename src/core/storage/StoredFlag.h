// A yes or no that is still known when the game is opened again.
#pragma once

#include "engine/store/Preferences.h"

class StoredFlag {
public:
    explicit StoredFlag(const char* key) : key_(key) {}
    StoredFlag(const StoredFlag&) = delete;
    StoredFlag& operator=(const StoredFlag&) = delete;

    StoredFlag& operator=(bool on) {
        Preferences::SetInt(key_, on);
        return *this;
    }
    operator bool() const { return Preferences::GetInt(key_) != 0; }

private:
    const char* key_;
};
