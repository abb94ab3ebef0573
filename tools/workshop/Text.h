// Texts that the game writes itself, with the font, size and colours that they were drawn with.
#pragma once

#include <nlohmann/json.hpp>

#include "Matrix.h"
#include "Styles.h"

struct DrawnText {
    nlohmann::ordered_json about;
    Point point;  // its anchor, in the middle of its lines: the text grows and turns around it
    // As wide as the text may get (0: as it likes) and as high as its lines. The middle lies halfway between the drawn
    // lines' ascent and descent, so a text that is centred in it by these stands where it was drawn.
    Box room;
};

DrawnText ReadDrawnText(const Styles& styles, const pugi::xml_node& text);
