// A value that is still known when the game is opened again. Its owner declares it, with its key, where it belongs and
// what a new player starts with; everybody else asks the owner.
//
//     static inline Stored<int> totalWinLevel{"total_win_level_daily_rewad", PreferenceKey::Travels};
//
//     totalWinLevel += 1;
#pragma once

#include <fmt/format.h>

#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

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

    // All declared keys form a chain, from which PreferenceKeys makes its table: the last one, and the one before each.
    static inline const StoredKey* last = nullptr;
    const StoredKey* const before = std::exchange(last, this);

protected:
    StoredKey(std::string_view its, const PreferenceKey& row) : key(its), about(row) {}
    ~StoredKey() = default;
};

// T is int, bool, float or std::string.
template <class T>
class Stored : public StoredKey {
    static constexpr bool kIsText = std::is_same_v<T, std::string>;
    static constexpr bool kIsReal = std::is_same_v<T, float>;
    using First = std::conditional_t<kIsText, std::string_view, std::conditional_t<kIsReal, float, int>>;

public:
    Stored(std::string_view its, PreferenceKey::Home home, First first = {}, PreferenceKey::Limits limits = {})
        : StoredKey(its, {first, home, limits}) {}

    T Get() const {
        const First first = std::get<First>(about.first);
        if constexpr (kIsText) return Preferences::GetString(key, first);
        else if constexpr (kIsReal) return Preferences::GetFloat(key, first);
        else return static_cast<T>(Preferences::GetInt(key, first));
    }
    operator T() const { return Get(); }

    Stored& operator=(const T& value) {
        if constexpr (kIsText) Preferences::SetString(key, value);
        else if constexpr (kIsReal) Preferences::SetFloat(key, value);
        else Preferences::SetInt(key, value);
        return *this;
    }
    void operator+=(int more) { PreferenceKeys::Add(key, more); }
};

// One whole number for each level, restaurant or trophy, whose name or number is part of its key:
//
//     StoredFamily stars{"LevelUp{Level}", PreferenceKey::Travels};
//
//     stars.Of(12) = 3;
class StoredFamily : public StoredKey {
public:
    StoredFamily(std::string_view pattern, PreferenceKey::Home home, int first = 0, PreferenceKey::Limits limits = {})
        : StoredKey(pattern, {first, home, limits}) {}

    struct One {
        std::string key;
        int first;

        operator int() const { return Preferences::GetInt(key, first); }
        void operator=(int value) const { Preferences::SetInt(key, value); }
        void operator+=(int more) const { PreferenceKeys::Add(key, more); }
        bool IsThere() const { return Preferences::HasKey(key); }
        void Forget() const { Preferences::DeleteKey(key); }
    };

    // Takes what replaces the braces in the key, from left to right.
    template <class... Part>
    One Of(const Part&... parts) const {
        std::string one(key);
        (Fill(one, Words(parts)), ...);
        return {std::move(one), std::get<int>(about.first)};
    }

    std::vector<std::string> Keys() const { return PreferenceKeys::Family(key); }
    bool IsThere() const = delete;  // ask for one of them
    void Forget() const {           // a new player's values hold again for the whole family
        for (const std::string& one : Keys()) Preferences::DeleteKey(one);
    }

private:
    template <class Part>
    static std::string Words(const Part& part) {
        if constexpr (std::is_enum_v<Part>) return fmt::format("{}", static_cast<int>(part));
        else return fmt::format("{}", part);
    }
    static void Fill(std::string& pattern, std::string_view part) {
        const std::size_t open = pattern.find('{');
        pattern.replace(open, pattern.find('}') + 1 - open, part);
    }
};
