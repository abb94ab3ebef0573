// Each guest has a voice and manners of their own: a skipper speaks low and throws up a fist, a girl with plaits speaks
// high and jumps for joy.
#pragma once

#include <span>
#include <string_view>

// What a figure plays.
struct Manners {
    std::string_view walks = "stride";
    std::string_view glad = "cheer";
    std::string_view cross = "fume";
    std::string_view waits = "lean";  // too long: the animation of that name with "-tired"
};

// By the name of the figure.
float VoiceOf(std::string_view guest);  // the pitch at which this guest speaks
// Nobody waits or is cross in the same way as others who are there: then it is another guest's way.
Manners MannersOf(std::string_view guest, std::span<const Manners> others);
