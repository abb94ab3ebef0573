// What rings was recorded in F. In each restaurant it has to be higher or lower, to fit the music.
#pragma once

#include <string_view>

// As a pitch.
float KeyOf(std::string_view music);
float KeyOfMusic();  // that is being played

int RungOfKey(int number);  // of a ladder from 1 to 5 that stays in it, in semitones
