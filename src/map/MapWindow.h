// The window onto the street: it can be scrolled, and covered.
#pragma once

#include <vector>

#include "engine/stage/Object.h"
#include "engine/time/Tween.h"
#include "engine/touch/ScrollView.h"

// A part of a street, from left to right.
struct Span {
    float from, to;
};

class MapWindow : public Component {
public:
    Ref<Object> buleBg = object["buleBg"];  // keeps fingers off the map while it is busy
    Ref<Object> grid;                       // the street that is scrolled
    Ref<ScrollView> scrollrectMap;

    // Shows another street. Wherever the map comes to rest, each thing in `uncut` is seen whole or not at all. The same
    // holds for houses, where there is room for that.
    void SetStreet(Object& street, std::vector<Ref<Object>> uncut, std::vector<Ref<Object>> houses);
    void ScrollTo(const Object& place, float seconds = 0);
    static constexpr float kScroll = 0.6f;  // seconds in which the map brings a thing into sight

    // The levels that call the player: where the cook waits, and the newest, if it isn't won. Wherever the map comes to
    // rest, they are seen beside the buttons at its edges, as far as they fit.
    std::vector<Ref<Object>> calling;

    void Cover(bool on) const { buleBg->Show(on); }

private:
    float Begins(const Object& place, float width) const;
    float InStreet(float x) const;
    Span SpanOf(const Object& thing) const;  // the room that the thing takes in the street, with a little air

    Tween scrolling_;
    std::vector<Ref<Object>> uncut_;
    std::vector<Ref<Object>> houses_;
};
