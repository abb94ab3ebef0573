// What one can tell from a score before it is played: the bar that a piece comes back to most often, of which a
// listener tires first, and whether an evening may begin with it.
#pragma once

#include "Score.h"

// How often that bar is heard from the beginning to the end, in whichever voice has a melody (its place in the mix is
// "lead" or "second").
int TimesOfMostFrequentBar(const Score& score);

// Strokes of the drums in a second, where they are fewest: in the first eight seconds after each quarter of the piece.
double SlowestBeginning(const Score& score);

// The longest time, in seconds, from the beginning of a quarter to a note that a phone can play: it has no bass.
double LatestOnPhone(const Score& score);
