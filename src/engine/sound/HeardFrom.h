// As long as a HeardFrom exists, short sounds come from its side of the screen, such as the answer to a finger or a
// guest's thanks. All other sounds come from the middle.
#pragma once

#include <utility>

class HeardFrom {
public:
    explicit HeardFrom(float x) : before_(std::exchange(side_, Of(x))) {}  // x: a place on the canvas
    ~HeardFrom() { side_ = before_; }
    HeardFrom(const HeardFrom&) = delete;
    HeardFrom& operator=(const HeardFrom&) = delete;

    // The side on which a place of the canvas is heard: -1 left to 1 right.
    static float Of(float x);
    static float Now() { return side_; }

private:
    static inline float side_ = 0;
    float before_;
};
