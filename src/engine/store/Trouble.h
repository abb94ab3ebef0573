// What is wrong with a file, where the log is not enough: it waits here until the player has been told.
#pragma once

#include <filesystem>
#include <optional>

struct Trouble {
    enum Kind : unsigned char {
        GameFile,    // a file that ships with the game is missing or damaged
        SaveMended,  // the save was damaged; what could be rescued lives on
        Unsaved,     // the save can't be opened, or not be written
        RunsTwice,   // another copy of the game has this folder
    };

    Kind kind;
    std::filesystem::path file;

    static void Report(Kind kind, const std::filesystem::path& file);  // only the first report of a kind counts
    static std::optional<Trouble> Untold();
    static void Told();  // the player has read about the trouble that was reported
    static void ForgetAll();
};
