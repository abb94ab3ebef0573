// Sets a restaurant's goals by playing: each level is played by many average players, and its goal becomes what as many
// of them reach as its star class is meant for.
#pragma once

#include <string>

#include "core/rules/Restaurants.h"

// Of 100 evenings.
constexpr int MeantToBeWon(int stars) { return stars == 1 ? 95 : stars == 2 ? 80 : 65; }

// The text of its page in assets/gamedata/played.
std::string Tune(const Restaurant& restaurant, int seeds);
