// Points, rectangles, placements and colours on the canvas: y goes up, angles turn counter-clockwise in degrees.
#pragma once

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <numbers>

struct Vec2 {
    float x = 0;
    float y = 0;

    friend constexpr Vec2 operator+(Vec2 a, Vec2 b) { return {a.x + b.x, a.y + b.y}; }
    friend constexpr Vec2 operator-(Vec2 a, Vec2 b) { return {a.x - b.x, a.y - b.y}; }
    friend constexpr Vec2 operator*(Vec2 a, float f) { return {a.x * f, a.y * f}; }
    friend constexpr Vec2 operator*(Vec2 a, Vec2 b) { return {a.x * b.x, a.y * b.y}; }
    friend constexpr bool operator==(Vec2 a, Vec2 b) = default;
    constexpr Vec2& operator+=(Vec2 b) { return *this = *this + b; }
    float Length() const { return std::hypot(x, y); }
};

// One unit of the world, in which some distances and speeds are given, is this many canvas units.
constexpr float kWorldUnit = 384;

struct Rect {
    float left = 0;
    float bottom = 0;
    float width = 0;
    float height = 0;

    constexpr float Right() const { return left + width; }
    constexpr float Top() const { return bottom + height; }
    constexpr Vec2 Middle() const { return {left + width / 2, bottom + height / 2}; }
    constexpr bool Holds(Vec2 p) const { return p.x >= left && p.x < Right() && p.y >= bottom && p.y < Top(); }
    static constexpr Rect Around(Vec2 middle, Vec2 size) {
        return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
    }
    friend constexpr bool operator==(const Rect&, const Rect&) = default;
};

struct Colour {
    std::uint8_t r = 255;
    std::uint8_t g = 255;
    std::uint8_t b = 255;
    std::uint8_t a = 255;

    friend constexpr bool operator==(Colour, Colour) = default;
    Colour Faded(float alpha) const {
        return {r, g, b, static_cast<std::uint8_t>(std::lround(std::clamp(alpha, 0.0f, 1.0f) * static_cast<float>(a)))};
    }
};

// How an object lies in its parent, or on the canvas: x' = xx x + xy y + at.x, y' = yx x + yy y + at.y.
struct Placement {
    float xx = 1, xy = 0;
    float yx = 0, yy = 1;
    Vec2 at;

    static Placement Of(Vec2 position, float turn, Vec2 scale) {
        if (turn == 0) return {scale.x, 0, 0, scale.y, position};
        const float angle = turn * (std::numbers::pi_v<float> / 180);
        const float c = std::cos(angle);
        const float s = std::sin(angle);
        return {c * scale.x, -s * scale.y, s * scale.x, c * scale.y, position};
    }
    constexpr Vec2 operator*(Vec2 p) const { return {xx * p.x + xy * p.y + at.x, yx * p.x + yy * p.y + at.y}; }
    constexpr Placement operator*(const Placement& inner) const {
        return {xx * inner.xx + xy * inner.yx, xx * inner.xy + xy * inner.yy, yx * inner.xx + yy * inner.yx,
                yx * inner.xy + yy * inner.yy, *this * inner.at};
    }
    constexpr float Area() const { return xx * yy - xy * yx; }  // 0: flat, nothing to see or to tap
    constexpr Vec2 Inverse(Vec2 p) const {
        const Vec2 d = p - at;
        const float area = Area();
        if (area == 0) return {1e9f, 1e9f};
        return {(yy * d.x - xy * d.y) / area, (xx * d.y - yx * d.x) / area};
    }
    constexpr bool IsUpright() const { return xy == 0 && yx == 0; }
    friend constexpr bool operator==(const Placement&, const Placement&) = default;
};
