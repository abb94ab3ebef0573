// The places on the screen where texts stand, and the room they have there.
#pragma once

#include <filesystem>
#include <map>
#include <string>

#include "Fault.h"

struct Place {
    float size = 0;   // of the letters, as drawn
    float width = 0;  // of a line
    int lines = 1;
    std::string font;
};
using Places = std::map<std::string, Place, std::less<>>;

Places ReadPlaces(const std::filesystem::path& file, Faults& faults);

// Whether the text fits by the game's own rules, without getting too small to read.
bool Fits(const std::string& text, const Place& place);
