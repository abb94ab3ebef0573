// Each guest has a voice and manners of their own: a skipper speaks low and throws up a fist, a girl with plaits speaks
// high and jumps for joy.
#pragma once

#include <span>
#include <string_view>

// The names of the animations that a guest's figure plays.
struct Manners {
    std::string_view walks = "stride";
    std::string_view glad = "cheer";
    std::string_view cross = "fume";
    std::string_view waits = "lean";  // the animation of a guest who waits; one who waits too long has it with "-tired"
};

// guest: the name of the figure.
float VoiceOf(std::string_view guest);  // the pitch at which this guest speaks
// The guest's manners for this visit. Nobody waits or is cross in the same way as others who are there: a manner that
// is taken gives way to another guest's.
Manners MannersOf(std::string_view guest, std::span<const Manners> others);
