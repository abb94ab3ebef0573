/*
 * Packs rectangles by the skyline method: a sheet is remembered only as a row of steps, the
 * heights up to which its columns are filled. Pack sorts the rectangles, lets SmallestSheet try
 * several widths, and places them in a sheet of the best size found. What finds no room there
 * waits for the next sheet.
 */
#include "Packer.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <limits>
#include <numeric>
#include <optional>

namespace {
// The upper edge of what already lies in a sheet, from left to right. New rectangles go where they lie lowest.
class Skyline {
public:
    explicit Skyline(PackSize sheet) : sheet_(sheet), steps_{{0, 0, sheet.width}} {}

    std::optional<Packed::Spot> Place(PackSize size) {
        std::size_t best = steps_.size();
        int lowest = std::numeric_limits<int>::max();
        for (std::size_t i = 0; i < steps_.size(); ++i) {
            const int y = HeightFor(i, size.width);
            // Only a strictly lower place wins, so among equals the leftmost stays.
            if (y + size.height > sheet_.height || y >= lowest) continue;
            lowest = y;
            best = i;
        }
        if (best == steps_.size()) return {};
        const Packed::Spot spot{0, steps_[best].x, lowest};
        Cover(best, {spot.x, lowest + size.height, size.width});
        used_ = {std::max(used_.width, spot.x + size.width), std::max(used_.height, lowest + size.height)};
        return spot;
    }
    PackSize Used() const { return used_; }

private:
    struct Step {
        int x;
        int y;
        int width;
    };

    int HeightFor(std::size_t first, int width) const {
        // Half the maximum still rules the place out, yet lets Place add a height without
        // overflow. Past this check the loop stays in range, because the steps span the sheet
        // without gaps.
        if (steps_[first].x + width > sheet_.width) return std::numeric_limits<int>::max() / 2;
        int y = 0;
        for (std::size_t i = first; width > 0; ++i) {
            y = std::max(y, steps_[i].y);
            width -= steps_[i].width;
        }
        return y;
    }

    // Takes from the steps behind it the width that the new one hides. With steps of 30 at height
    // 20 and 70 at height 0, a new one 80 wide at x 0 erases the first and leaves 20 of the
    // second.
    void Cover(std::size_t at, Step step) {
        steps_.insert(steps_.begin() + static_cast<std::ptrdiff_t>(at), step);
        const int end = step.x + step.width;
        while (at + 1 < steps_.size() && steps_[at + 1].x < end) {
            Step& next = steps_[at + 1];
            const int hidden = std::min(end - next.x, next.width);
            next.x += hidden;
            next.width -= hidden;
            if (next.width > 0) break;
            steps_.erase(steps_.begin() + static_cast<std::ptrdiff_t>(at) + 1);
        }
    }

    PackSize sheet_;
    std::vector<Step> steps_;
    PackSize used_;
};

using Order = std::vector<std::size_t>;

// How large a sheet of this width gets with all the rectangles in it; nothing when they don't fit.
std::optional<PackSize> Try(const std::vector<PackSize>& rectangles, const Order& order, PackSize sheet) {
    Skyline skyline(sheet);
    for (const std::size_t i : order) {
        if (!skyline.Place(rectangles[i])) return {};
    }
    return skyline.Used();
}

PackSize SmallestSheet(const std::vector<PackSize>& rectangles, const Order& order, int largest) {
    double area = 0;
    int widest = 0;
    for (const std::size_t i : order) {
        area += static_cast<double>(rectangles[i].width) * rectangles[i].height;
        widest = std::max(widest, rectangles[i].width);
    }
    PackSize best{largest, largest};
    const auto pixels = [](PackSize size) { return static_cast<std::int64_t>(size.width) * size.height; };
    // For an area of 10000 the widths run from about 70 to 259. If no trial holds everything, the
    // full square stays and Pack needs further sheets.
    for (int attempt = 0; attempt < 18; ++attempt) {
        const double share = 0.7 * std::pow(1.08, attempt);  // of a square sheet's width
        const int width = std::clamp(static_cast<int>(std::sqrt(area) * share), widest, largest);
        const auto used = Try(rectangles, order, {width, largest});
        if (used && pixels(*used) < pixels(best)) best = *used;
    }
    return best;
}
}  // namespace

Packed Pack(const std::vector<PackSize>& rectangles, int largest) {
    Packed packed;
    packed.spots.resize(rectangles.size());
    Order waiting(rectangles.size());
    std::iota(waiting.begin(), waiting.end(), 0);
    // Sorting indices instead of rectangles lets the spots keep the caller's order.
    std::ranges::stable_sort(waiting, [&](std::size_t a, std::size_t b) {
        const auto [wideA, highA] = rectangles[a];
        const auto [wideB, highB] = rectangles[b];
        return highA != highB ? highA > highB : wideA > wideB;
    });

    // The first one waiting must fit into an empty sheet, so that each round shortens the list and
    // the loop ends.
    while (!waiting.empty()) {
        Skyline skyline(SmallestSheet(rectangles, waiting, largest));
        Order left;
        for (const std::size_t i : waiting) {
            if (const auto spot = skyline.Place(rectangles[i])) {
                packed.spots[i] = {static_cast<int>(packed.sheets.size()), spot->x, spot->y};
            } else {
                left.push_back(i);
            }
        }
        packed.sheets.push_back(skyline.Used());
        waiting = std::move(left);
    }
    return packed;
}
