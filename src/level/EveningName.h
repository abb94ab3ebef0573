// What an evening is called on every board: "Level 12 - 1", and a star, since it is played for the first one.
#pragma once

#include "engine/text/Text.h"

namespace EveningName {
void Show(Text& text, Object& star, bool isHot);
}
