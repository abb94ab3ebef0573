// What the game remembers about its player: typed entries by key, in one file that no crash leaves half written.
#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <string_view>

#include "engine/store/Database.h"

// Reading costs next to nothing. What is written during a frame reaches the disk together when the frame ends, so a
// reward and its "claimed" mark are both there or both not.
class Preferences {
public:
    using Entries = std::map<std::string, Value, std::less<>>;

    static void Open(const std::filesystem::path& file);  // ":memory:" leaves no trace, for tests
    static void Close();

    // The fallback is for a missing key only: a stored 0 stays 0. Numbers read as each other, a float without its
    // fraction; a text is no number and a number no text, and then the fallback stands too.
    static int GetInt(std::string_view key, int fallback = 0);
    static float GetFloat(std::string_view key, float fallback = 0);
    static std::string GetString(std::string_view key, std::string_view fallback = {});
    static bool HasKey(std::string_view key);

    static void SetInt(std::string_view key, int value);
    static void SetFloat(std::string_view key, float value);
    static void SetString(std::string_view key, std::string_view value);
    static void DeleteKey(std::string_view key);
    static void DeleteAll();

    // A copy of everything; and everything replaced in one go. To restore a saved game, build the new entries first,
    // checking them on the way, then hand them over.
    static Entries All();
    static void Replace(const Entries& entries);

    static void Commit();  // at the end of every frame, before its picture is shown
    static void Save();    // as Commit, but at once, in the middle of a frame

    // The last good state lies beside the file, and fills the gaps if that is ever damaged. It waits for the disk: for
    // moments in which nothing moves. Closing does it, too.
    static void KeepCopy();

    // For debugging: who knows all keys and what they hold can watch over them. What it refuses is neither read nor
    // written.
    enum class Kind : unsigned char { Whole, Real, Text, Any };
    static inline bool (*Accepts)(std::string_view key, Kind kind) = nullptr;

    // Hears of every key that is written, and of every one that goes (then without a value), but not of a saved game
    // that is restored.
    static inline void (*Announces)(std::string_view key, const Value* value) = nullptr;
};
