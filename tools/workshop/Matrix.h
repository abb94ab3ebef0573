// Where drawn things lie: positions in a drawing, with y going down and angles turning clockwise, as in SVG.
#pragma once

#include <algorithm>
#include <optional>
#include <string>
#include <string_view>

struct Point {
    double x = 0;
    double y = 0;
};

struct Box {
    double x = 0;
    double y = 0;
    double width = 0;
    double height = 0;

    bool IsEmpty() const { return width <= 0 || height <= 0; }
    Box Moved(Point by) const { return {x + by.x, y + by.y, width, height}; }
    Box Grown(double by) const { return {x - by, y - by, width + 2 * by, height + 2 * by}; }
    Box With(const Box& other) const;
};

// A matrix taken apart: first scaled, then turned, then moved.
struct Pose {
    Point at;
    double turn = 0;
    double scaleX = 1;
    double scaleY = 1;
};

struct Matrix {
    double xx = 1, yx = 0, xy = 0, yy = 1;  // in the order of SVG's matrix(a b c d e f)
    double x = 0, y = 0;

    static Matrix Moved(Point to) { return {1, 0, 0, 1, to.x, to.y}; }
    static Matrix Parse(std::string_view transform);  // throws a Fault for what it can't read

    Matrix operator*(const Matrix& inner) const;
    Point operator*(Point p) const { return {xx * p.x + xy * p.y + x, yx * p.x + yy * p.y + y}; }
    Box operator*(const Box& box) const;  // the upright box around the placed one

    bool OnlyMoves() const;
    double Area() const { return xx * yy - yx * xy; }
    Matrix Inverse() const;
    std::optional<Pose> Apart() const;  // nothing for what is slanted or flat
    std::string Text() const;           // "matrix(…)"
};
