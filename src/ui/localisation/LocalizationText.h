// The game's texts in the player's language, each by its key.
#pragma once

#include <fmt/format.h>

#include <string>
#include <string_view>
#include <unordered_map>

class LocalizationText {
public:
    struct Hash {
        using is_transparent = void;
        std::size_t operator()(std::string_view key) const { return std::hash<std::string_view>()(key); }
    };
    using Table = std::unordered_map<std::string, std::string, Hash, std::equal_to<>>;

    // The text of a key, good until the language changes. For a text that nobody has written yet, the key itself.
    static const std::string& GetText(std::string_view key);
    // The text of a key, with these values at {0}, {1}, … A word behind a number changes with it: "{0} guest[|s]". A
    // text with other gaps is shown as it is.
    template <class... Values>
    static std::string Format(std::string_view key, const Values&... values) {
        return Fill(key, fmt::make_format_args(values...));
    }

    static const std::string& GetLanguage() { return language; }  // the code of the language: "EN"
    // Changes the language of everything on the screen at once.
    static void Language(std::string_view code);
    static void SetLanguage(std::string_view code);  // changes the language for good: the next start remembers it

    static const Table& GetContent();

    // Gives the drawn texts their words. To be called once, before the first scene.
    static void LabelDrawings();

private:
    static std::string Fill(std::string_view key, fmt::format_args values);
    static void CreateContent();

    static inline std::string language = "EN";
    static inline Table _content;
    static inline Table missing_;
    static inline bool isLoaded_ = false;
};
