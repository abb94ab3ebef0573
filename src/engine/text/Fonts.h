// The faces that letters come from. No face has the letters of all ten languages, so a font is a chain of them that go
// well together: a text is set in the first face that has all its letters.
#pragma once

#include <cstddef>
#include <cstdint>
#include <string_view>
#include <vector>

#include "engine/stage/Geometry.h"

struct FontFile;

struct Face {
    const FontFile* file = nullptr;
    float size = 1;  // relative to the first face of its chain
    float bold = 0;  // added to the width of all strokes, for a letter of size 1
    float lift = 0;  // raises the letters to the line on which those of the first face stand
};

// Lengths are those of a text of size 1.
struct Glyph {
    std::uint32_t number = 0;
    std::size_t letter = 0;  // the first letter of the text that this glyph shows
    float advance = 0;
    Vec2 offset;
};

class Fonts {
public:
    struct Measure {
        float ascent = 0;
        float descent = 0;
    };

    // The font's first face gives the measure for all its languages, so a translated label doesn't jump.
    static Measure MeasureOf(std::string_view font);
    // The face that a text is set in. Null: no font could be read at all.
    static const Face* FaceFor(std::string_view font, std::u32string_view text);
    // The glyphs of a text, from left to right, with kerning. A letter that the face can't show becomes a question
    // mark.
    static std::vector<Glyph> Shape(const Face& face, std::u32string_view text);

    // The language of the texts. Chinese ("CN") and Japanese ("JA") share letters, but draw them differently.
    static void Speak(std::string_view language);

    // A number that grows when all texts must be set anew, because the language or the files have changed.
    static int Edition();
    static void ForgetAll();
};
