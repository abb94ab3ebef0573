// Reads a text as its letters, some of them with a colour of their own.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/stage/Geometry.h"

struct Markup {
    std::u32string letters;
    std::vector<std::optional<Colour>> colours;  // for each letter; none: the colour of the text

    // Knows <color=#ffe27a>…</color>; other tags are text. Broken UTF-8 gives U+FFFD.
    static Markup Read(std::string_view text);
};
