/*
 * Calculates with flat transforms: reads them from SVG or CSS text, joins and inverts them,
 * applies them to boxes and takes them apart into move, turn and scale. Parse cuts the text into
 * steps, Numbers and Step make a matrix of each, and operator* joins them. The six numbers stand
 * in the order xx, yx, xy, yy, x, y throughout, as in SVG's matrix().
 */
#include "Matrix.h"

#include <fmt/format.h>

#include <array>
#include <cmath>
#include <cstdlib>
#include <numbers>
#include <string>
#include <vector>

#include "Complaints.h"

namespace {
constexpr double kDegree = std::numbers::pi / 180;
constexpr double kTiny = 1e-9;

// With y going down, positive degrees turn clockwise: 90 takes the point 1 0 to 0 1.
Matrix Turned(double degrees) {
    const double c = std::cos(degrees * kDegree);
    const double s = std::sin(degrees * kDegree);
    return {c, s, -s, c, 0, 0};
}

// The numbers between the brackets. Units are those of the drawing, so "px" and "deg" say nothing new.
std::vector<double> Numbers(std::string_view text) {
    std::vector<double> numbers;
    // strtod needs a zero at the end, which a string_view doesn't promise.
    const std::string copy(text);
    for (const char* at = copy.c_str(); *at;) {
        char* end = nullptr;
        const double number = std::strtod(at, &end);
        if (end != at) numbers.push_back(number);
        // Where no number starts, one character is skipped: "10px, 5" gives 10, passes over the
        // letters and the comma, and gives 5.
        at = end == at ? at + 1 : end;
    }
    return numbers;
}

Matrix Step(std::string_view name, const std::vector<double>& n) {
    const auto or_ = [&](std::size_t i, double other) { return i < n.size() ? n[i] : other; };
    if (!n.empty()) {
        if (name == "translate") return Matrix::Moved({n[0], or_(1, 0)});
        if (name == "translateX") return Matrix::Moved({n[0], 0});
        if (name == "translateY") return Matrix::Moved({0, n[0]});
        if (name == "scale") return {n[0], 0, 0, or_(1, n[0]), 0, 0};
        if (name == "skewX") return {1, 0, std::tan(n[0] * kDegree), 1, 0, 0};
        if (name == "skewY") return {1, std::tan(n[0] * kDegree), 0, 1, 0, 0};
        if (name == "rotate") {
            const Point around{or_(1, 0), or_(2, 0)};
            // Read from the right: the centre goes to 0 0, is turned about and goes back.
            // rotate(90 10 0) takes 20 0 to 10 0, then 0 10, then 10 10.
            return Matrix::Moved(around) * Turned(n[0]) * Matrix::Moved({-around.x, -around.y});
        }
        if (name == "matrix" && n.size() == 6) return {n[0], n[1], n[2], n[3], n[4], n[5]};
    }
    throw Fault(fmt::format("the transform \"{}\" can't be read", name));
}
}  // namespace

Box Box::With(const Box& other) const {
    // An empty box adds nothing, not even its corner, so a union can start from an empty one
    // without being stretched to 0 0.
    if (IsEmpty()) return other;
    if (other.IsEmpty()) return *this;
    const double left = std::min(x, other.x);
    const double top = std::min(y, other.y);
    return {left, top, std::max(x + width, other.x + other.width) - left,
            std::max(y + height, other.y + other.height) - top};
}

Matrix Matrix::Parse(std::string_view transform) {
    Matrix all;
    if (transform == "none") return all;
    while (true) {
        const std::size_t start = transform.find_first_not_of(" ,\t\r\n");
        if (start == std::string_view::npos) return all;
        const std::size_t open = transform.find('(', start);
        const std::size_t close = transform.find(')', start);
        if (open == std::string_view::npos || close == std::string_view::npos || close < open) {
            throw Fault(fmt::format("the transform \"{}\" can't be read", transform));
        }
        std::string_view name = transform.substr(start, open - start);
        name = name.substr(0, name.find_last_not_of(" \t") + 1);
        // Each step goes on the right, so the last one written acts first: "translate(10,0)
        // scale(2)" takes 1 0 to 2 0 and then to 12 0.
        all = all * Step(name, Numbers(transform.substr(open + 1, close - open - 1)));
        transform.remove_prefix(close + 1);
    }
}

Matrix Matrix::operator*(const Matrix& inner) const {
    // `inner` acts first, so its shift has to pass through this matrix as well.
    const Point at = *this * Point{inner.x, inner.y};
    return {xx * inner.xx + xy * inner.yx,
            yx * inner.xx + yy * inner.yx,
            xx * inner.xy + xy * inner.yy,
            yx * inner.xy + yy * inner.yy,
            at.x,
            at.y};
}

Box Matrix::operator*(const Box& box) const {
    // All four corners are needed, since a turn can make any of them the outermost: a square of 10
    // turned by 45 degrees gets a box about 14.14 wide.
    const std::array corners{*this * Point{box.x, box.y}, *this * Point{box.x + box.width, box.y},
                             *this * Point{box.x, box.y + box.height},
                             *this * Point{box.x + box.width, box.y + box.height}};
    const auto [left, right] = std::ranges::minmax(corners, {}, &Point::x);
    const auto [top, bottom] = std::ranges::minmax(corners, {}, &Point::y);
    return {left.x, top.y, right.x - left.x, bottom.y - top.y};
}

bool Matrix::OnlyMoves() const {
    return std::abs(xx - 1) < kTiny && std::abs(yy - 1) < kTiny && std::abs(xy) < kTiny && std::abs(yx) < kTiny;
}

// Divides by the area, so the matrix must not flatten things to a line or a point.
Matrix Matrix::Inverse() const {
    const double area = Area();
    return {yy / area, -yx / area, -xy / area, xx / area, (xy * y - yy * x) / area, (yx * x - xx * y) / area};
}

std::string Matrix::Text() const { return fmt::format("matrix({},{},{},{},{},{})", xx, yx, xy, yy, x, y); }

std::optional<Pose> Matrix::Apart() const {
    const double area = Area();
    const double length = std::hypot(xx, yx);
    // Gives nothing for a flat or skewed matrix, which no turn and two scales can describe.
    // Dividing out both lengths makes the second test one of the angle alone, whatever the scale.
    if (std::abs(area) < kTiny || std::abs(xx * xy + yx * yy) > 1e-6 * length * std::hypot(xy, yy)) return {};

    // A mirrored thing can be told in two ways; the one that turns less is what its maker meant.
    Pose pose{{x, y}, std::atan2(yx, xx) / kDegree, length, area / length};
    // scale(-1, 1) first reads as a turn of 180 with scales 1 and -1; here it becomes a turn of 0
    // with scales -1 and 1, which is the same matrix.
    if (area < 0 && std::abs(pose.turn) > 90) {
        pose.turn += pose.turn > 0 ? -180 : 180;
        pose.scaleX = -pose.scaleX;
        pose.scaleY = -pose.scaleY;
    }
    return pose;
}
