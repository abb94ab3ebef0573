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

    // The fallback stands in for a missing key, not for a stored 0. Whole and real numbers read as each other, a real
    // one without its fraction. The fallback also stands in where a text is stored and a number asked for, or the other
    // way round.
    static int GetInt(std::string_view key, int fallback = 0);
    static float GetFloat(std::string_view key, float fallback = 0);
    static std::string GetString(std::string_view key, std::string_view fallback = {});
    static bool HasKey(std::string_view key);

    static void SetInt(std::string_view key, int value);
    static void SetFloat(std::string_view key, float value);
    static void SetString(std::string_view key, std::string_view value);
    static void DeleteKey(std::string_view key);
    static void DeleteAll();

    // All gives a copy of all entries, and Replace puts others in their place at once. To restore a saved game, build
    // and check the new entries first, then call Replace.
    static Entries All();
    static void Replace(const Entries& entries);

    static void Commit();  // at the end of every frame, before its picture is shown
    static void Save();    // as Commit, but in the middle of a frame

    // Keeps a copy of the last good state beside the file, which fills the gaps if the file is ever damaged. Writing it
    // waits for the disk, so call this when nothing moves. Closing the game does it, too.
    static void KeepCopy();

    // For debugging: code that knows all keys and what they hold can watch over them. An entry that it refuses is
    // neither read nor written.
    enum class Kind : unsigned char { Whole, Real, Text, Any };
    static inline bool (*Accepts)(std::string_view key, Kind kind) = nullptr;

    // Called with every key that is written, and without a value for every key that goes, but not when a saved game is
    // restored.
    static inline void (*Announces)(std::string_view key, const Value* value) = nullptr;
};
