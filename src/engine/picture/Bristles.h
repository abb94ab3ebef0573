// What the brush does within one row of pixels. One set of bristles works on four pixels at once, which every processor
// can, the other on eight; their results differ only by rounding.
#pragma once

#include <cstdint>

#include "engine/picture/Brush.h"

// Places on a sheet are counted from the middle of its first pixel, in steps this fine: so many lead to the next pixel.
inline constexpr int kFine = 1 << 16;
inline constexpr int kMostAtOnce = 8;

struct BrushRow {
    std::uint32_t* target;
    int count;
    std::uint32_t tone;  // white leaves the sheet's colours as they are
    int x;               // the place on the sheet under the row's first pixel
    int y;
    int stepX;
    int stepY;
};

struct Bristles {
    void (*plain)(const BrushRow& row);
    void (*copy)(const BrushRow& row, const std::uint32_t* from);
    void (*smooth)(const BrushRow& row, const PixelField& sheet);

    // For a sheet that is much enlarged: `widen` stretches one of its rows into `target`, and `between` mixes two
    // stretched rows onto the page. Stretched rows need room for kMostAtOnce more pixels.
    void (*widen)(const BrushRow& row, const PixelField& sheet);
    void (*between)(const BrushRow& row, const std::uint32_t* upper, const std::uint32_t* lower);

    static const Bristles kNarrow;
    static const Bristles kWide;  // only for a processor with wide instructions
    static const Bristles* inUse;
    static bool HasWide();
};
