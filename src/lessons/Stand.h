// Where the cook of a lesson may stand, and where his words are then. All places are on the canvas.
#pragma once

#include <vector>

#include "engine/stage/Geometry.h"

struct Stand {
    enum Floor { Counter, LowerEdge, Medallion, Locket };  // the last two hang in an upper corner
    enum Words { Beside, Low, Overhead, Beneath };         // Low: along the screen's edge, with the button at their end

    // What the bubble holds.
    struct Speech {
        Vec2 text;
        Vec2 button;  // 0 0: none
    };

    struct Bubble {
        Rect paper;
        Rect button;
        Vec2 text;
        Vec2 tail;  // its root, on the paper's edge
        float tailTurn = 0;
    };

    static constexpr float kColumn = 270;  // how wide the text may be there

    Floor floor = Counter;
    Words words = Beside;
    float side = 1;  // -1: he stands on the right. He speaks towards the middle.

    // Those that look best come first.
    static std::vector<Stand> All(bool hasCounter);
    static std::vector<Stand> AbovePanel();  // one that fills the screen: only its title is covered
    static std::vector<Stand> InColumn();    // a narrow strip on the right is all that is free

    bool Hangs() const { return floor == Medallion || floor == Locket; }
    Vec2 Waist() const;
    float CookSize() const;
    Bubble BubbleFor(const Speech& speech) const;
    float Hides(const Rect& thing, const Speech& speech) const;  // an area

    friend bool operator==(const Stand&, const Stand&) = default;
};
