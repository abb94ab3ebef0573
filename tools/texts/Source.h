// Reads the texts as their writers keep them: a block for each text, with a line for every language.
//
//     [551 ui_63] title: before a level's number, "Level 12"
//     EN  Level
//     DE  Level
#pragma once

#include <array>
#include <filesystem>
#include <string>
#include <vector>

#include "Fault.h"
#include "Languages.h"

struct Wording {
    std::string text;
    int line = 0;  // 0: nobody has written it yet
};

struct Entry {
    std::vector<std::string> keys;  // the game asks for the same text by several names
    std::string place;              // where it stands, see Places.h
    std::string file;
    int line = 0;
    std::array<Wording, kLanguages.size()> wordings;

    // What the player reads: English steps in where a translation is missing.
    const std::string& In(std::size_t language) const;
};

std::vector<Entry> ReadTexts(const std::filesystem::path& file, Faults& faults);
