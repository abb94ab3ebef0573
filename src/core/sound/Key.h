// Bells and jingles sound in the key of the music that is being played.
#pragma once

#include <string>
#include <string_view>

struct Leader;
const Leader* LeaderOf(std::string_view music);  // null: it isn't a restaurant's

// The recording to play with that music. On rung 2 to 5 it is higher, and stays in the key. Noises have only one
// recording, for any music.
std::string InKeyOf(std::string_view music, std::string_view sound, int rung = 1);
std::string InKeyOfMusic(std::string_view sound, int rung = 1);

// A jingle as the band of this kitchen plays it: its leader leads, and later stars are won with more noise.
std::string ByThisBand(std::string_view jingle);
