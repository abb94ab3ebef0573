// A value that is still known when the game is opened again. Its owner declares it, with its key, where it belongs and
// what a new player starts with. Everybody else asks the owner; tools/check names who spells the key again.
//
//     static inline Stored<int> totalWinLevel{"total_win_level_daily_rewad", PreferenceKey::Travels};
//
//     totalWinLevel += 1;
#pragma once

#include <string_view>
#include <utility>

#include "core/storage/PreferenceKeys.h"
#include "engine/store/Preferences.h"

class StoredKey {
public:
    StoredKey(const StoredKey&) = delete;
    StoredKey& operator=(const StoredKey&) = delete;

    const std::string_view key;
    const PreferenceKey about;

    bool IsThere() const { return Preferences::HasKey(key); }
    void Forget() const { Preferences::DeleteKey(key); }  // a new player's value holds again

    // All that were declared, for the table of keys: the last one, and before each of them another.
    static inline const StoredKey* last = nullptr;
    const StoredKey* const before = std::exchange(last, this);

protected:
    StoredKey(std::string_view its, const PreferenceKey& row) : key(its), about(row) {}
    ~StoredKey() = default;
};

// T is int or bool.
template <class T>
class Stored : public StoredKey {
public:
    Stored(std::string_view its, PreferenceKey::Home home, T first = {}) : StoredKey(its, {int{first}, home}) {}

    operator T() const { return static_cast<T>(Preferences::GetInt(key, std::get<int>(about.first))); }
    Stored& operator=(T value) {
        Preferences::SetInt(key, value);
        return *this;
    }
    void operator+=(int more) { PreferenceKeys::Add(key, more); }
};
