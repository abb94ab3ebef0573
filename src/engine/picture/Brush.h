// Draws pieces of a sheet into plain memory, turned, scaled and smooth: for computers without a graphics chip, and for
// pictures taken without a display.
#pragma once

#include <SDL.h>

#include <array>
#include <cstdint>

#include "engine/stage/Geometry.h"

// Red, green, blue and alpha, a byte each, in this order.
struct PixelField {
    std::uint32_t* pixels = nullptr;
    int width = 0;
    int height = 0;
    int pitch = 0;  // pixels from one row to the next
};

struct BrushPoint {
    Vec2 at;  // in the target's pixels
    Vec2 on;  // in the sheet's pixels
};

// A sheet without pixels paints plain colour.
void PaintTriangle(const PixelField& target, const SDL_Rect& clip, const PixelField& sheet,
                   const std::array<BrushPoint, 3>& corners, Colour colour);

// Paints the same as the quad's two triangles, but in whole rows where that is possible.
void PaintQuad(const PixelField& target, const SDL_Rect& clip, const PixelField& sheet,
               const std::array<BrushPoint, 4>& corners, Colour colour);
