// Reads the .anim files: keyframes that move the joints of figures.
#pragma once

#include <nlohmann/json.hpp>

class Complaints;
class Sources;

// All animations by name, with angles turning counter-clockwise and y going up, as the game counts them.
nlohmann::ordered_json ReadAnimations(const Sources& sources, Complaints& complaints);
