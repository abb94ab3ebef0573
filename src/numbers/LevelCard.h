// A level as a person reads it, for those who build the game: what is asked of the player, who comes, what they order.
#pragma once

#include <string>

// Loads the level as the game itself would, so GameSetting holds it afterwards. Empty: there is no such level.
std::string LevelCard(int level, int stars);
