// What a journey has to show: that the player has done all that players do, and that the game was fair to them.
#pragma once

#include <string>
#include <vector>

struct Diary;

// Of what anybody has done who has come from the first level as far as this one.
std::vector<std::string> NeverDone(const Diary& diary);

// For an average player.
std::vector<std::string> Unfairnesses(const Diary& diary);
