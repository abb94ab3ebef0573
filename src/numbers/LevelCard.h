// A level as a person reads it, for those who build the game: what is asked of the player, who comes, what they order.
#pragma once

#include <string>

// As the game itself would load it, so GameSetting holds this level afterwards. Nothing: there is no such level.
std::string LevelCard(int level, int stars);
