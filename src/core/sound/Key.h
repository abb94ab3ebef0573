// What rings was recorded in F. In each restaurant it has to be higher or lower, to fit the music.
#pragma once

#include <string_view>

// The key of a piece of music, as a pitch.
float KeyOf(std::string_view music);
float KeyOfMusic();  // the key of the music that is being played

int RungOfKey(int number);  // rungs 1 to 5 of a ladder that stays in that key, in semitones
