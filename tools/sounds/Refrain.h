// What a listener tires of first: the bar that a piece comes back to most often.
#pragma once

#include "Score.h"

// So often it is heard from the beginning to the end, in whichever voice has a melody (its place in the mix is "lead"
// or "second").
int TimesOfMostFrequentBar(const Score& score);
