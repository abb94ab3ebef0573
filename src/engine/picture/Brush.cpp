#include "engine/picture/Brush.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <span>
#include <utility>
#include <vector>

#include "engine/picture/Bristles.h"

namespace {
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

// An edge of a triangle. Two triangles that share an edge get the same places from it, so no gap shows between them.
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

int Fine(float place, float atMost = 8192) {
    const float held = std::clamp(place, -atMost, atMost);
    return static_cast<int>(held * kFine + std::copysign(0.5f, held));
}

// Copies a row of the sheet. By rounding, a picture can reach one pixel beyond its sheet: there the last pixel is
// repeated, or a gap would show beside the neighbour.
void Copy(BrushRow row, const PixelField& sheet, Vec2 on) {
    const int left = std::clamp(static_cast<int>(on.x), 0, sheet.width - 1);
    const std::ptrdiff_t top = std::clamp(static_cast<int>(on.y), 0, sheet.height - 1);
    const std::uint32_t* from = sheet.pixels + top * sheet.pitch;
    if (const int last = sheet.width - left; row.count > last) {
        Bristles::inUse->copy({row.target + last, 1, row.tone, 0, 0, 0, 0}, from + sheet.width - 1);
        row.count = last;
    }
    Bristles::inUse->copy(row, from + left);
}

// An upright picture that is much enlarged, like the shade behind a popup: many rows of the target lie between the same
// two of the sheet, so those are widened only once.
class Enlarger {
public:
    // left, right: the part of the target that will be painted.
    Enlarger(const PixelField& sheet, const Slope& slope, int left, int right)
        : sheet_(sheet),
          left_(left),
          count_(right - left),
          x_(Fine(slope.start.x + slope.right.x * (static_cast<float>(left) + 0.5f) - 0.5f)),
          upper_(static_cast<std::size_t>(count_ + kMostAtOnce)),
          lower_(upper_.size()) {}

    static bool Suits(const Slope& slope) {
        return std::abs(slope.right.y) < 1e-6f && std::abs(slope.down.x) < 1e-6f && std::abs(slope.down.y) < 0.25f;
    }

    void Paint(BrushRow row, int begin) {
        row.y = std::clamp(row.y, 0, (sheet_.height - 1) * kFine - 1);
        if (const int top = row.y / kFine; top != top_) {
            if (top == top_ + 1) upper_.swap(lower_);
            else Widen(top, row.stepX, upper_);
            Widen(top + 1, row.stepX, lower_);
            top_ = top;
        }
        Bristles::inUse->between(row, upper_.data() + (begin - left_), lower_.data() + (begin - left_));
    }

private:
    void Widen(int y, int step, std::vector<std::uint32_t>& wide) const {
        const PixelField oneRow{sheet_.pixels + static_cast<std::ptrdiff_t>(y) * sheet_.pitch, sheet_.width, 2, 0};
        Bristles::inUse->widen({wide.data(), count_, 0, x_, 0, step, 0}, oneRow);
    }

    const PixelField& sheet_;
    int left_;
    int count_;
    int x_;
    int top_ = -2;
    std::vector<std::uint32_t> upper_;
    std::vector<std::uint32_t> lower_;
};

// Whether the picture is neither turned nor scaled. If it then lies between two pixels, it moves to the nearer one:
// nobody sees that, and it is much faster.
bool IsStraight(const Slope& slope) {
    const auto is = [](float value, float wanted) { return std::abs(value - wanted) < 1e-4f; };
    return is(slope.right.x, 1) && is(slope.right.y, 0) && is(slope.down.x, 0) && is(slope.down.y, 1);
}

struct Pixels {
    int left, top, right, bottom;

    bool IsEmpty() const { return left >= right || top >= bottom; }
};

// The rectangle of pixels in which the corners lie, as far as the clip shows it.
Pixels Around(std::span<const BrushPoint> corners, const SDL_Rect& clip) {
    Vec2 least = corners[0].at;
    Vec2 most = least;
    for (const BrushPoint& corner : corners) {
        least = {std::min(least.x, corner.at.x), std::min(least.y, corner.at.y)};
        most = {std::max(most.x, corner.at.x), std::max(most.y, corner.at.y)};
    }
    return {std::max(PixelFrom(least.x), clip.x), std::max(PixelFrom(least.y), clip.y),
            std::min(PixelFrom(most.x), clip.x + clip.w), std::min(PixelFrom(most.y), clip.y + clip.h)};
}

// The part of a row, at this height, that lies between the edges: its first pixel, and the one behind its last.
std::pair<int, int> Between(std::span<const Edge> edges, float height) {
    float left = 1e9f;
    float right = -1e9f;
    for (const Edge& edge : edges) {
        if (!edge.Crosses(height)) continue;
        const float x = edge.At(height);
        left = std::min(left, x);
        right = std::max(right, x);
    }
    return {PixelFrom(left), PixelFrom(right)};
}

// Paints a triangle or a parallelogram.
template <std::size_t kCorners>
void Paint(const PixelField& target, const SDL_Rect& clip, const PixelField& sheet,
           const std::array<BrushPoint, kCorners>& corners, Colour colour) {
    const Pixels room = Around(corners, clip);
    if (room.IsEmpty()) return;

    const Slope slope = SlopeOf({corners[0], corners[1], corners[2]});
    if (!std::isfinite(slope.start.x + slope.start.y)) return;
    const bool isStraight = IsStraight(slope);
    const std::uint32_t tone = colour.r | colour.g << 8 | colour.b << 16 | std::uint32_t{colour.a} << 24;
    constexpr float kLongestStep = 1024;  // of a picture that has shrunk to nothing: more would overflow
    const int stepX = Fine(slope.right.x, kLongestStep);
    const int stepY = Fine(slope.right.y, kLongestStep);
    std::array<Edge, kCorners> edges;
    for (std::size_t i = 0; i < kCorners; ++i) edges[i] = Edge::Between(corners[i].at, corners[(i + 1) % kCorners].at);
    std::optional<Enlarger> enlarger;
    if (sheet.pixels && Enlarger::Suits(slope)) enlarger.emplace(sheet, slope, room.left, room.right);

    for (int y = room.top; y < room.bottom; ++y) {
        const float middle = static_cast<float>(y) + 0.5f;
        const auto [from, to] = Between(edges, middle);
        const int begin = std::max(from, room.left);
        const int end = std::min(to, room.right);
        if (begin >= end) continue;

        std::uint32_t* pixels = target.pixels + static_cast<std::ptrdiff_t>(y) * target.pitch + begin;
        const Vec2 on = slope.start + slope.right * (static_cast<float>(begin) + 0.5f) + slope.down * middle;
        const BrushRow row{pixels, end - begin, tone, Fine(on.x - 0.5f), Fine(on.y - 0.5f), stepX, stepY};
        if (!sheet.pixels) Bristles::inUse->plain(row);
        else if (enlarger) enlarger->Paint(row, begin);
        else if (isStraight) Copy(row, sheet, on);
        else Bristles::inUse->smooth(row, sheet);
    }
}
}  // namespace

void PaintTriangle(const PixelField& target, const SDL_Rect& clip, const PixelField& sheet,
                   const std::array<BrushPoint, 3>& corners, Colour colour) {
    Paint(target, clip, sheet, corners, colour);
}

void PaintQuad(const PixelField& target, const SDL_Rect& clip, const PixelField& sheet,
               const std::array<BrushPoint, 4>& corners, Colour colour) {
    const auto isEven = [&](Vec2 BrushPoint::*place) {
        const Vec2 off = corners[0].*place + corners[2].*place - corners[1].*place - corners[3].*place;
        return std::abs(off.x) + std::abs(off.y) < 0.01f;
    };
    if (isEven(&BrushPoint::at) && isEven(&BrushPoint::on)) return Paint(target, clip, sheet, corners, colour);
    PaintTriangle(target, clip, sheet, {corners[0], corners[1], corners[2]}, colour);
    PaintTriangle(target, clip, sheet, {corners[0], corners[2], corners[3]}, colour);
}
