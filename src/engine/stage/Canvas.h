// The drawing area of every screen: always 768 high, with its origin in the middle.
#pragma once

struct Canvas {
    static constexpr float kHeight = 768;
    static constexpr float kDrawnWidth = 1365;  // screens are drawn for this width
    static constexpr float kNarrowest = 1024;   // a tablet's
    static constexpr float kWidest = 1845;      // a little more than 21:9: backdrops are drawn from -240 to 1605

    static inline float width = kDrawnWidth;  // what the window shows

    // How far an edge of the screen lies outside of where it was drawn. Below 0 on narrow screens.
    static float Beyond() { return (width - kDrawnWidth) / 2; }
};

// What an object does on a screen that is wider or narrower than it was drawn for.
enum class Hold : unsigned char { Middle, Left, Right, Stretch };
