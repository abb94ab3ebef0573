// Draws a single letter, or its outline, as a mask of pixels.
#pragma once

#include <compare>
#include <cstdint>
#include <vector>

struct FontFile;

// What a letter looks like. Lengths are in pixels.
struct GlyphLook {
    const FontFile* file = nullptr;
    std::uint32_t number = 0;
    float size = 0;
    float bold = 0;      // how much thicker the letter is drawn than its face has it
    float outline = 0;   // above 0: only the outline is drawn, without the letter's own area
    float fraction = 0;  // where the letter stands between two pixels

    friend auto operator<=>(const GlyphLook&, const GlyphLook&) = default;  // NOLINT(modernize-use-nullptr)
};

struct GlyphMask {
    int left = 0;  // pixels from the one on which the letter stands; y goes down
    int top = 0;
    int width = 0;  // pixels, with an empty one on each side, so that edges stay smooth in motion
    int height = 0;
    std::vector<std::uint8_t> pixels;

    static GlyphMask Of(const GlyphLook& look);
};
