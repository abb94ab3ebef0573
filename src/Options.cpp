/*
 * Turns the words of the command line into an Options, led by one table. Each row holds a switch's
 * name, the value it takes, its help text and a function that stores the value and tells whether
 * it will do. Options::Read looks up each word there and gives up at the first that fails, while
 * Options::Help prints the same rows. A new option therefore needs a field and a row, and nothing
 * else here.
 */
#include "Options.h"

#include <fmt/format.h>

#include <cstdlib>
#include <functional>
#include <string_view>

namespace {
struct Switch {
    const char* name;
    const char* takes;  // an option's value; nothing: the option stands alone
    const char* help;
    // Stores first and judges afterwards, so after false the Options may hold a refused value.
    // Read throws the whole Options away in that case.
    std::function<bool(Options&, const std::string&)> set;
};

// Serves all number fields by way of a double, so a whole-number field drops the fraction: "2.7"
// becomes 2.
template <class Number>
std::function<bool(Options&, const std::string&)> Into(Number Options::*field) {
    return [field](Options& options, const std::string& text) {
        char* end = nullptr;
        const double value = std::strtod(text.c_str(), &end);
        options.*field = static_cast<Number>(value);
        // The whole text must be a number: "3x" stops at the x and is refused, as is anything
        // negative. An empty text also stops at its closing zero, so it needs a check of its own.
        return !text.empty() && *end == 0 && value >= 0;
    };
}
// For text fields the compiler prefers this overload to the template, which would try to make a
// string from a double.
std::function<bool(Options&, const std::string&)> Into(std::string Options::*field) {
    return [field](Options& options, const std::string& text) {
        options.*field = text;
        return !text.empty();
    };
}

// For "1365x768" the first atoi stops at the x and the second starts behind it. Without an x the
// height is 0, which the lower limit of 100 refuses.
bool SetSize(Options& options, const std::string& text) {
    const std::size_t cross = text.find('x');
    options.width = std::atoi(text.c_str());
    options.height = cross == std::string::npos ? 0 : std::atoi(text.c_str() + cross + 1);
    return options.width >= 100 && options.height >= 100;
}

// The rows stand in the order in which the help prints them. Switches that stand alone return
// their own assignment, which is true. For --services the comparison is both stored and returned,
// so any word but "fake" is refused.
const Switch kSwitches[] = {
    {"--scene", "NAME", "begin in this scene, by name or number; '?' lists them", Into(&Options::scene)},
    {"--seed", "N", "the same chance again",
     [](Options& options, const std::string& text) {
         // Read as a whole number, since a double, as in Into, would round large seeds.
         options.seed = std::strtoull(text.c_str(), nullptr, 10);
         return !text.empty();
     }},
    {"--speed", "X", "so many times as fast", Into(&Options::speed)},
    {"--size", "WxH", "of the window, in pixels", SetSize},
    {"--software", nullptr, "draw without a graphics chip",
     [](Options& options, const std::string&) { return options.isSoftware = true; }},
    {"--picture", "FILE", "write a picture instead of opening a window; needs no display", Into(&Options::picture)},
    {"--after", "SECONDS", "let so much time pass before the picture", Into(&Options::after)},
    {"--frames", "N", "a strip of so many pictures", Into(&Options::frames)},
    {"--every", "SECONDS", "from one picture of the strip to the next", Into(&Options::every)},
    {"--play", "N", "begin in this level", Into(&Options::play)},
    {"--level", "N", "print a level's goal, orders and kitchen", Into(&Options::level)},
    {"--class", "1-3", "the star class to play or to print", Into(&Options::starClass)},
    {"--services", "fake", "a pretend store, videos, account, cloud and downloads, for a player of their own",
     [](Options& options, const std::string& text) { return options.hasPretendServices = text == "fake"; }},
    {"--assets", "FOLDER", "take pictures, sounds and numbers from there", Into(&Options::assets)},
    {"--player", "FOLDER", "keep the player's progress there", Into(&Options::player)},
    {"--sharpness", nullptr, "print how sharp the pictures must be drawn for this window and screen",
     [](Options& options, const std::string&) { return options.asksSharpness = true; }},
    {"--help", nullptr, "print this", [](Options& options, const std::string&) { return options.asksHelp = true; }},
};
}  // namespace

void Options::Help(std::FILE* to) {
    fmt::print(to, "Tavolin\n\n");
    // Name and value are joined before they are padded, so that the help texts line up in one
    // column.
    for (const Switch& one : kSwitches)
        fmt::print(to, "  {:<22}{}\n", fmt::format("{} {}", one.name, one.takes ? one.takes : ""), one.help);
}

std::optional<Options> Options::Read(int count, char** words) {
    Options options;
    // The first word is the program's own name.
    for (int i = 1; i < count; ++i) {
        const std::string_view word = words[i];
        const Switch* found = nullptr;
        for (const Switch& one : kSwitches)
            if (word == one.name) found = &one;
        // A switch that takes a value needs one more word: "--seed" at the very end fails here,
        // before anything is read past the end.
        const bool hasValue = found && (!found->takes || i + 1 < count);
        // Only a switch with a value moves on to the next word. The word in the message was taken
        // before that, so "--speed fast" complains of "--speed".
        if (hasValue && found->set(options, found->takes ? words[++i] : "")) continue;
        fmt::print(stderr, "\"{}\" can't be understood.\n\n", word);
        Help(stderr);
        return {};
    }
    return options;
}
