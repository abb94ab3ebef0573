#include "engine/picture/Brush.h"

#include <algorithm>
#include <bit>
#include <cmath>

namespace {
// A pixel's four bytes side by side, each with room for a product: the processor works on all of them at once.
using Bytes = std::uint8_t __attribute__((vector_size(4)));
using Lanes = std::uint16_t __attribute__((vector_size(8)));

Lanes Spread(std::uint32_t pixel) { return __builtin_convertvector(std::bit_cast<Bytes>(pixel), Lanes); }
std::uint32_t Gather(Lanes lanes) { return std::bit_cast<std::uint32_t>(__builtin_convertvector(lanes, Bytes)); }
Lanes Mix(Lanes from, Lanes to, std::uint16_t part) {  // part: 0 to 256
    return (from * static_cast<std::uint16_t>(256 - part) + to * part) >> 8;
}

void Lay(std::uint32_t& below, std::uint32_t colour) {
    const std::uint32_t alpha = colour >> 24;
    if (alpha == 255) below = colour;
    else if (alpha != 0)
        below =
            Gather(Mix(Spread(below), Spread(colour), static_cast<std::uint16_t>(alpha + (alpha >> 7)))) | 0xFF000000;
}

std::uint32_t Tinted(std::uint32_t pixel, Colour tone) {
    const auto times = [](std::uint32_t value, std::uint32_t by) { return (value * by + 127) / 255; };
    return times(pixel & 0xFF, tone.r) | times((pixel >> 8) & 0xFF, tone.g) << 8 |
           times((pixel >> 16) & 0xFF, tone.b) << 16 | times(pixel >> 24, tone.a) << 24;
}

// How the place on the sheet grows with the place in the target; the same all over a triangle.
struct Slope {
    Vec2 start;  // the sheet's place for the target's 0 0
    Vec2 right;  // for one pixel to the right
    Vec2 down;
};

Slope SlopeOf(const std::array<BrushPoint, 3>& corners) {
    const Vec2 a = corners[1].at - corners[0].at;
    const Vec2 b = corners[2].at - corners[0].at;
    const Vec2 onA = corners[1].on - corners[0].on;
    const Vec2 onB = corners[2].on - corners[0].on;
    const float area = a.x * b.y - b.x * a.y;
    Slope slope;
    slope.right = (onA * b.y - onB * a.y) * (1 / area);
    slope.down = (onB * a.x - onA * b.x) * (1 / area);
    slope.start = corners[0].on - slope.right * corners[0].at.x - slope.down * corners[0].at.y;
    return slope;
}

// Where an edge crosses the middle of a row. Both triangles at an edge get the same answer, so no gap shows between
// them.
float Crossing(Vec2 a, Vec2 b, float y) {
    if (a.y > b.y || (a.y == b.y && a.x > b.x)) std::swap(a, b);
    return a.x + (b.x - a.x) * ((y - a.y) / (b.y - a.y));
}

struct Row {
    std::uint32_t* target;
    int count;
    Vec2 on;  // the sheet's place for the first pixel
    Vec2 step;
};

constexpr int kFine = 1 << 16;  // steps between two pixels of the sheet

int Fine(float place) { return static_cast<int>(std::lround(place * kFine)); }

void PaintSmooth(const Row& row, const PixelField& sheet, Colour tone, bool isTinted) {
    int x = Fine(row.on.x - 0.5f);
    int y = Fine(row.on.y - 0.5f);
    const int stepX = Fine(row.step.x);
    const int stepY = Fine(row.step.y);
    for (int i = 0; i < row.count; ++i, x += stepX, y += stepY) {
        // Beyond the sheet's edge its outermost pixels go on.
        const int onX = std::clamp(x, 0, (sheet.width - 1) * kFine - 1);
        const int onY = std::clamp(y, 0, (sheet.height - 1) * kFine - 1);
        const std::uint32_t* upper = sheet.pixels + static_cast<std::ptrdiff_t>(onY >> 16) * sheet.pitch + (onX >> 16);
        const std::uint32_t* lower = upper + sheet.pitch;
        if (((upper[0] | upper[1] | lower[0] | lower[1]) >> 24) == 0) continue;
        const auto partX = static_cast<std::uint16_t>((onX >> 8) & 0xFF);
        const auto partY = static_cast<std::uint16_t>((onY >> 8) & 0xFF);
        const std::uint32_t pixel = Gather(
            Mix(Mix(Spread(upper[0]), Spread(upper[1]), partX), Mix(Spread(lower[0]), Spread(lower[1]), partX), partY));
        Lay(row.target[i], isTinted ? Tinted(pixel, tone) : pixel);
    }
}

// Pixel on pixel, as almost everything lies that stands still.
void PaintStraight(const Row& row, const PixelField& sheet, Colour tone, bool isTinted) {
    const int top = std::clamp(static_cast<int>(row.on.y), 0, sheet.height - 1);
    const int left = std::clamp(static_cast<int>(row.on.x), 0, sheet.width - 1);
    const int count = std::min(row.count, sheet.width - left);
    const std::uint32_t* from = sheet.pixels + static_cast<std::ptrdiff_t>(top) * sheet.pitch + left;
    if (isTinted)
        for (int i = 0; i < count; ++i) Lay(row.target[i], Tinted(from[i], tone));
    else
        for (int i = 0; i < count; ++i) Lay(row.target[i], from[i]);
}

// Neither turned nor scaled. What lies between two pixels moves to the nearer one: nobody sees it, and it is much
// faster.
bool IsStraight(const Slope& slope) {
    const auto is = [](float value, float wanted) { return std::abs(value - wanted) < 1e-4f; };
    return is(slope.right.x, 1) && is(slope.right.y, 0) && is(slope.down.x, 0) && is(slope.down.y, 1);
}
}  // namespace

void PaintTriangle(const PixelField& target, const SDL_Rect& clip, const PixelField& sheet,
                   const std::array<BrushPoint, 3>& corners, Colour colour) {
    const auto [lowest, highest] = std::minmax({corners[0].at.y, corners[1].at.y, corners[2].at.y});
    const int top = std::max(static_cast<int>(std::ceil(lowest - 0.5f)), clip.y);
    const int bottom = std::min(static_cast<int>(std::ceil(highest - 0.5f)), clip.y + clip.h);
    const Slope slope = SlopeOf(corners);
    if (!std::isfinite(slope.start.x + slope.start.y)) return;
    const bool isStraight = IsStraight(slope);
    const bool isTinted = colour != Colour{};
    const std::uint32_t plain = Tinted(0xFFFFFFFF, colour);

    for (int y = top; y < bottom; ++y) {
        const float middle = static_cast<float>(y) + 0.5f;
        float left = 1e9f;
        float right = -1e9f;
        for (std::size_t i = 0; i < 3; ++i) {
            const Vec2 a = corners[i].at;
            const Vec2 b = corners[(i + 1) % 3].at;
            if ((a.y <= middle) == (b.y <= middle)) continue;
            const float x = Crossing(a, b, middle);
            left = std::min(left, x);
            right = std::max(right, x);
        }
        const int begin = std::max(static_cast<int>(std::ceil(left - 0.5f)), clip.x);
        const int end = std::min(static_cast<int>(std::ceil(right - 0.5f)), clip.x + clip.w);
        if (begin >= end) continue;

        std::uint32_t* pixels = target.pixels + static_cast<std::ptrdiff_t>(y) * target.pitch + begin;
        if (!sheet.pixels) {
            for (int i = 0; i < end - begin; ++i) Lay(pixels[i], plain);
            continue;
        }
        const Vec2 on = slope.start + slope.right * (static_cast<float>(begin) + 0.5f) + slope.down * middle;
        const Row row{pixels, end - begin, on, slope.right};
        if (isStraight) PaintStraight(row, sheet, colour, isTinted);
        else PaintSmooth(row, sheet, colour, isTinted);
    }
}
