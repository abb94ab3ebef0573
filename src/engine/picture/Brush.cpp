#include "engine/picture/Brush.h"

#include <algorithm>
#include <bit>
#include <cmath>
#include <cstring>
#include <optional>
#include <vector>

#include "engine/picture/FourPixels.h"

namespace {
using namespace FourPixels;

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

// Both triangles at an edge get the same answers from it, so no gap shows between them.
struct Edge {
    Vec2 top;
    float bottom;
    float lean;

    static Edge Between(Vec2 a, Vec2 b) {
        if (a.y > b.y) std::swap(a, b);
        return {a, b.y, b.y > a.y ? (b.x - a.x) / (b.y - a.y) : 0};
    }
    bool Crosses(float y) const { return top.y <= y && y < bottom; }
    float At(float y) const { return top.x + lean * (y - top.y); }
};

// The first pixel whose middle lies at this place or beyond.
int PixelFrom(float place) {
    const float edge = std::clamp(place - 0.5f, -1e9f, 1e9f);
    const int whole = static_cast<int>(edge);
    return whole + (static_cast<float>(whole) < edge);
}

struct Row {
    std::uint32_t* target;
    int count;
    Vec2 on;  // the sheet's place for the first pixel
    Vec2 step;
};

constexpr int kFine = 1 << 16;  // steps between two pixels of the sheet

int Fine(float place) { return static_cast<int>(place * kFine + std::copysign(0.5f, place)); }

// Beyond the sheet's edge its outermost pixels go on.
int Within(int fine, int size) { return std::clamp(fine, 0, (size - 1) * kFine - 1); }

// The pixels at four places and their right neighbours.
struct Neighbours {
    Four left;
    Four right;

    static Neighbours At(const std::uint32_t* pixels, const std::array<int, kAtOnce>& places) {
        const auto pair = [&](std::size_t i) {
            std::uint64_t both = 0;
            std::memcpy(&both, pixels + places[i], sizeof both);
            return both;
        };
        const auto first = std::bit_cast<Four>(Pairs{pair(0), pair(1)});
        const auto second = std::bit_cast<Four>(Pairs{pair(2), pair(3)});
        return {__builtin_shufflevector(first, second, 0, 2, 4, 6), __builtin_shufflevector(first, second, 1, 3, 5, 7)};
    }
    Spread Mixed(Four parts) const { return Mix(Spread::Of(left), Spread::Of(right), parts); }
};

template <bool kMayLeaveSheet, class Tint>
void PaintSmooth(const Row& row, const PixelField& field, Tint tint) {
    const PixelField sheet = field;  // the compiler can't know that painting leaves it alone
    int x = Fine(row.on.x - 0.5f);
    int y = Fine(row.on.y - 0.5f);
    const int stepX = Fine(row.step.x);
    const int stepY = Fine(row.step.y);
    const Four aheadX = Four{0, 1, 2, 3} * static_cast<std::uint32_t>(stepX);
    const Four aheadY = Four{0, 1, 2, 3} * static_cast<std::uint32_t>(stepY);
    Lay(row.target, row.count, [&] {
        Four partsX = (static_cast<std::uint32_t>(x) + aheadX) >> 8 & 0xFF;
        Four partsY = (static_cast<std::uint32_t>(y) + aheadY) >> 8 & 0xFF;
        std::array<int, kAtOnce> places{};
#pragma GCC unroll 4
        for (int i = 0; i < kAtOnce; ++i, x += stepX, y += stepY) {
            const int onX = kMayLeaveSheet ? Within(x, sheet.width) : x;
            const int onY = kMayLeaveSheet ? Within(y, sheet.height) : y;
            places[i] = (onY >> 16) * sheet.pitch + (onX >> 16);
            if (!kMayLeaveSheet) continue;
            partsX[i] = onX >> 8 & 0xFF;
            partsY[i] = onY >> 8 & 0xFF;
        }
        const Neighbours upper = Neighbours::At(sheet.pixels, places);
        const Neighbours lower = Neighbours::At(sheet.pixels + sheet.pitch, places);
        const bool isEven = IsZero((upper.left ^ upper.right) | (lower.left ^ lower.right) | (upper.left ^ lower.left));
        return tint(isEven ? upper.left : Mix(upper.Mixed(partsX), lower.Mixed(partsX), partsY).Gathered());
    });
}

bool StaysOn(const Row& row, const PixelField& sheet) {
    const auto isInside = [&sheet](Vec2 on) {
        return on.x >= 0.6f && on.y >= 0.6f && on.x < static_cast<float>(sheet.width) - 0.6f &&
               on.y < static_cast<float>(sheet.height) - 0.6f;
    };
    return isInside(row.on) && isInside(row.on + row.step * static_cast<float>(row.count + kAtOnce));
}

// Pixel on pixel, as almost everything lies that stands still.
template <class Tint>
void PaintStraight(const Row& row, const PixelField& sheet, Tint tint) {
    const int top = std::clamp(static_cast<int>(row.on.y), 0, sheet.height - 1);
    const int left = std::clamp(static_cast<int>(row.on.x), 0, sheet.width - 1);
    const int count = std::min(row.count, sheet.width - left);
    const std::uint32_t* from = sheet.pixels + static_cast<std::ptrdiff_t>(top) * sheet.pitch + left;
    int rest = count;
    Lay(row.target, count, [&] {
        const Four pixels = rest >= kAtOnce
                                ? Read(from + (count - rest))
                                : Four{from[count - rest], from[count - rest + (rest > 1)], from[count - 1], 0};
        rest -= kAtOnce;
        return tint(pixels);
    });
}

// An upright picture that is much enlarged, like the shade behind a popup: many rows of the target lie between the same
// two of the sheet, so those are widened only once.
class Enlarger {
public:
    // left, right: the part of the target that will be painted.
    Enlarger(const PixelField& sheet, const Slope& slope, int left, int right)
        : sheet_(sheet),
          left_(left),
          x_(Fine(slope.start.x + slope.right.x * (static_cast<float>(left) + 0.5f) - 0.5f)),
          step_(Fine(slope.right.x)),
          upper_(static_cast<std::size_t>(right - left + 2 * kAtOnce)),
          lower_(upper_.size()) {}

    static bool Suits(const Slope& slope) {
        return std::abs(slope.right.y) < 1e-6f && std::abs(slope.down.x) < 1e-6f && std::abs(slope.down.y) < 0.25f;
    }

    template <class Tint>
    void Paint(const Row& row, int begin, Tint tint) {
        const int y = Within(Fine(row.on.y - 0.5f), sheet_.height);
        if (const int top = y >> 16; top != top_) {
            top_ = top;
            Widen(top, upper_);
            Widen(top + 1, lower_);
        }
        const Four parts = Four{} + static_cast<std::uint32_t>(y >> 8 & 0xFF);
        const std::uint32_t* upper = upper_.data() + (begin - left_);
        const std::uint32_t* lower = lower_.data() + (begin - left_);
        Lay(row.target, row.count, [&] {
            const Spread mixed = Mix(Spread::Of(Read(upper)), Spread::Of(Read(lower)), parts);
            upper += kAtOnce;
            lower += kAtOnce;
            return tint(mixed.Gathered());
        });
    }

private:
    void Widen(int y, std::vector<std::uint32_t>& wide) const {
        const std::uint32_t* pixels = sheet_.pixels + static_cast<std::ptrdiff_t>(y) * sheet_.pitch;
        int x = x_;
        for (std::size_t i = 0; i + kAtOnce <= wide.size(); i += kAtOnce) {
            std::array<int, kAtOnce> places{};
            Four parts{};
            for (int k = 0; k < kAtOnce; ++k, x += step_) {
                const int on = Within(x, sheet_.width);
                places[k] = on >> 16;
                parts[k] = on >> 8 & 0xFF;
            }
            const Four mixed = Neighbours::At(pixels, places).Mixed(parts).Gathered();
            std::memcpy(&wide[i], &mixed, sizeof mixed);
        }
    }

    const PixelField& sheet_;
    int left_;
    int x_;
    int step_;
    int top_ = -1;
    std::vector<std::uint32_t> upper_;
    std::vector<std::uint32_t> lower_;
};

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
    const int top = std::max(PixelFrom(lowest), clip.y);
    const int bottom = std::min(PixelFrom(highest), clip.y + clip.h);
    const Slope slope = SlopeOf(corners);
    if (!std::isfinite(slope.start.x + slope.start.y)) return;
    const bool isStraight = IsStraight(slope);
    const bool isTinted = colour != Colour{};
    const Four plain = Four{} + (colour.r | colour.g << 8 | colour.b << 16 | std::uint32_t{colour.a} << 24);
    const auto tinted = [tone = Spread::Of(plain)](Four pixels) { return Tinted(pixels, tone); };

    const auto [leftmost, rightmost] = std::minmax({corners[0].at.x, corners[1].at.x, corners[2].at.x});
    const int first = std::max(PixelFrom(leftmost), clip.x);
    const int last = std::min(PixelFrom(rightmost), clip.x + clip.w);
    if (first >= last || top >= bottom) return;
    const Edge edges[] = {Edge::Between(corners[0].at, corners[1].at), Edge::Between(corners[1].at, corners[2].at),
                          Edge::Between(corners[2].at, corners[0].at)};
    std::optional<Enlarger> enlarger;
    if (sheet.pixels && Enlarger::Suits(slope)) enlarger.emplace(sheet, slope, first, last);

    for (int y = top; y < bottom; ++y) {
        const float middle = static_cast<float>(y) + 0.5f;
        float left = 1e9f;
        float right = -1e9f;
        for (const Edge& edge : edges) {
            if (!edge.Crosses(middle)) continue;
            const float x = edge.At(middle);
            left = std::min(left, x);
            right = std::max(right, x);
        }
        const int begin = std::max(PixelFrom(left), first);
        const int end = std::min(PixelFrom(right), last);
        if (begin >= end) continue;

        std::uint32_t* pixels = target.pixels + static_cast<std::ptrdiff_t>(y) * target.pitch + begin;
        if (!sheet.pixels) {
            Lay(pixels, end - begin, [plain] { return plain; });
            continue;
        }
        const Vec2 on = slope.start + slope.right * (static_cast<float>(begin) + 0.5f) + slope.down * middle;
        const Row row{pixels, end - begin, on, slope.right};
        const auto paint = [&](auto tint) {
            if (enlarger) enlarger->Paint(row, begin, tint);
            else if (isStraight) PaintStraight(row, sheet, tint);
            else if (StaysOn(row, sheet)) PaintSmooth<false>(row, sheet, tint);
            else PaintSmooth<true>(row, sheet, tint);
        };
        if (isTinted) paint(tinted);
        else paint([](Four same) { return same; });
    }
}
