// Everything the game remembers of its player and its device, in one table: under which key, what kind of value, what a
// new player starts with, and whether it comes along to the player's next device.
#pragma once

#include <map>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

struct PreferenceKey {
    enum Home : unsigned char {
        Travels,  // with the player, from device to device
        Stays,    // on this device, until another player begins here
        Setting,  // on this device, until another player begins here; copied from the settings list
        Device    // on this device, for every player
    };

    // The smallest and the largest number that a key can hold. No game, however long, comes near kHuge, and the worth
    // of so many gems in coins still fits into an int.
    struct Limits {
        int least = -kHuge, most = kHuge;
    };
    static constexpr int kHuge = 20'000'000;

    // What a new player starts with: a whole number, a real one or a text. It also tells the key's kind.
    std::variant<int, float, std::string_view> first = 0;
    Home home = Travels;
    Limits limits = {};
};

struct PreferenceKeys {
    using Table = std::map<std::string, PreferenceKey, std::less<>>;

    static const Table& All();
    static const PreferenceKey* Find(std::string_view key);

    static bool Is(std::string_view key, PreferenceKey::Home home);

    // The number that is stored, or else what a new player starts with. Add makes it larger, up to the largest number.
    static int Number(std::string_view key);
    static void Add(std::string_view key, int number);

    // All keys of a pattern: "LevelUp{Level}" are LevelUp1 to LevelUp250, "BEST_SCORE_{RESTAURANT}" is one for each
    // restaurant.
    static std::vector<std::string> Family(std::string_view pattern);

    // From here on the store refuses keys that aren't in the table, and values of another kind, so that a misspelt key
    // shows at once. The checks take time, and are meant for tests and debug builds.
    static void WatchOver();
};
