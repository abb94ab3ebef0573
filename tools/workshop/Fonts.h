// The fonts that drawings name: whether this machine has them, and how high their lines are.
#pragma once

#include <pugixml.hpp>
#include <string>
#include <vector>

class Styles;

// The first font of a list such as `"Cherry Bomb", sans-serif`.
std::string FirstFont(const std::string& families);

struct FontMeasure {
    double ascent = 0;
    double descent = 0;
};
FontMeasure MeasureFont(const std::string& font, double size);

// Fonts that a drawing's texts ask for and that are not installed; librsvg would silently take others.
std::vector<std::string> MissingFonts(const pugi::xml_node& drawing);
