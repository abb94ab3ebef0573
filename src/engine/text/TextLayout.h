// Sets a text: which face draws it, how large, and where each letter stands.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/stage/Geometry.h"
#include "engine/text/Fonts.h"

enum class Align : unsigned char { Left, Center, Right };

// How a text is to be set. Lengths are in canvas units.
struct TextStyle {
    std::string font = "Cherry Bomb";  // for headlines and numbers; "BM JUA" for small text
    float size = 36;
    float outline = 0;  // the stroke's whole width, as in a drawing: half of it shows outside the letters
    Colour outlineColour{0x4a, 0x0f, 0x2c};
    Vec2 shadow{};  // how far the shadow lies from the letters; 0 0: no shadow
    Colour shadowColour{0, 0, 0, 0x60};
    Align align = Align::Center;
    int lines = 1;               // how many lines the text may have, with its own line breaks
    float lineSpacing = 1.15f;   // from line to line, in sizes
    bool bestFit = true;         // gets smaller until it fits into the rectangle
    bool hasSmallSigns = false;  // the number counts most: the x of "x3" is smaller, and so is the end of "3/12"
    bool isParagraph = false;    // breaks at full size, as all texts of three and more lines do; a label shrinks first

    friend bool operator==(const TextStyle&, const TextStyle&) = default;
};

struct TextLayout {
    struct Letter {
        std::uint32_t glyph = 0;
        Vec2 at;  // where it stands, in the object's space
        std::optional<Colour> colour;
        float size = 1;  // times the size of the text
    };

    const Face* face = nullptr;
    float size = 0;
    std::vector<Letter> letters;
    Vec2 extent;  // as wide as its widest line, as high as its lines

    // The lines stand centred in the rectangle's height: halfway between the first line's ascent and the last line's
    // descent, as the font's first face has them. A rectangle without width or height leaves the text all the room it
    // wants.
    static TextLayout Of(std::string_view text, const TextStyle& style, const Rect& rect);
};
