// The name of an evening, the same wherever it is shown: "Level 12 - 1" is level 12, played for its first star. On a
// hard one it is a "Hot Level".
#pragma once

#include "engine/text/Text.h"

namespace EveningName {
void Show(Text& text, Object& star, bool isHot);
}
