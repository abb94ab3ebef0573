// Where the cook of a lesson may stand, and where his words are then. All places are on the canvas.
#pragma once

#include <vector>

#include "engine/stage/Geometry.h"

struct Stand {
    enum Floor { Counter, LowerEdge, Medallion, Locket };  // the last two: a portrait of the cook in an upper corner
    enum Words { Beside, Low, Overhead, Beneath };         // Low: along the screen's edge, with the button at their end

    // What the cook's bubble holds.
    struct Speech {
        Vec2 text;
        Vec2 button;  // the button's size; 0 0: there is none
    };

    struct Bubble {
        Rect paper;
        Rect button;
        Vec2 text;
        Vec2 tail;  // where the tail leaves the paper
        float tailTurn = 0;
    };

    static constexpr float kKitchen = -27;  // the kitchen's upper edge, below the counter's top
    static constexpr float kColumn = 270;   // how wide the text may be in a column

    Floor floor = Counter;
    Words words = Beside;
    float side = 1;  // 1: the cook stands on the left; -1: on the right. He speaks towards the middle

    // The places where the cook may stand. Those that look best come first.
    static std::vector<Stand> All(bool hasCounter);
    static std::vector<Stand> AbovePanel();  // for a panel that fills the screen: only its title is covered
    static std::vector<Stand> InColumn();    // for screens where only a narrow strip on the right is free

    bool Hangs() const { return floor == Medallion || floor == Locket; }
    Vec2 Waist() const;
    float CookSize() const;
    Bubble BubbleFor(const Speech& speech) const;
    float Hides(const Rect& thing, const Speech& speech) const;  // how much of its area the cook and his words cover

    friend bool operator==(const Stand&, const Stand&) = default;

private:
    Vec2 CornerOf(Vec2 paper, Vec2 button) const;
};
