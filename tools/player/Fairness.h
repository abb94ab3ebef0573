// Checks what a journey has to show: that the player has done all that players do, and that the game was fair.
#pragma once

#include <string>
#include <vector>

struct Diary;

// What this player has never done, though all others have who come from the first level as far as this.
std::vector<std::string> NeverDone(const Diary& diary);

// Where the game was unfair, judged by what an average player may expect.
std::vector<std::string> Unfairnesses(const Diary& diary);
