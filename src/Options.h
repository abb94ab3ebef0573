// The game's command line, for people who build it, look at it or measure it.
#pragma once

#include <cstdint>
#include <cstdio>
#include <optional>
#include <string>

struct Options {
    std::string scene;  // a name or a number; the game's own beginning otherwise
    std::optional<std::uint64_t> seed;
    float speed = 1;
    int width = 1365;
    int height = 768;
    bool isSoftware = false;
    std::string picture;  // the file that a picture goes into, instead of a window
    float after = 3;      // seconds, before the picture is taken
    int frames = 1;       // more than one make a strip
    float every = 0.1f;   // seconds from one picture of the strip to the next
    int play = 0;         // begin in this level
    int level = 0;        // the level that is printed
    int starClass = 1;    // the star that `play` or `level` means
    bool hasPretendServices = false;
    std::string assets;
    std::string player;
    bool asksSharpness = false;
    bool asksHelp = false;

    static void Help(std::FILE* to);
    // None: something couldn't be understood; it has been said on the terminal.
    static std::optional<Options> Read(int count, char** words);
};
