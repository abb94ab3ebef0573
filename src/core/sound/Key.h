// Finds the recording of a bell or a jingle that is in the key of the music that is being played.
#pragma once

#include <string>
#include <string_view>

struct Leader;
const Leader* LeaderOf(std::string_view music);  // null: it isn't a restaurant's

// The recording of a sound that fits the key of that music. Rungs 2 to 5 are higher notes of the same key. Noises have
// only one recording, for any music.
std::string InKeyOf(std::string_view music, std::string_view sound, int rung = 1);
std::string InKeyOfMusic(std::string_view sound, int rung = 1);

// The jingle as this kitchen has it, played by the instrument that leads its music; else the one that all share.
std::string ByThisBand(std::string_view jingle);
