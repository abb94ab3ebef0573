// Points at what a lesson is about: a ring around the thing, light in the ring, and a hand that taps on it. All three
// follow the thing wherever it moves.
#pragma once

#include <functional>
#include <optional>

#include "engine/stage/Geometry.h"
#include "engine/stage/Object.h"
#include "lessons/CircleTutorial.h"
#include "lessons/LessonPanel.h"

class RingAndHand {
public:
    using Cost = std::function<float(const Rect&)>;  // how bad it is to hide this part of the screen

    RingAndHand() = default;
    RingAndHand(Object& spot, Object& ring, Object& longRing, Object& hand);

    void PointAt(Object& thing, const LessonPanel& panel);
    void Follow(const Cost& cost);
    void Jump();  // the hand jumps, to say "here!"
    void Hide();

    const Object* Shown() const { return thing_.Get(); }
    bool AsksForTap() const { return thing_ && hand_->IsShown(); }
    bool Holds(Vec2 at) const;  // whether that point is in the ring

private:
    bool IsLongRing() const { return longRing_->object.IsShown(); }
    float Beat() const;    // how far the hand is in its tap
    float Height() const;  // how high the hand is in its jump
    void PlaceRings(const Rect& around) const;
    void PlaceHand(const Rect& around, const Cost& cost) const;

    Ref<Object> spot_, hand_;
    Ref<CircleTutorial> ring_, longRing_;
    Ref<Object> thing_;
    bool tapsTwice_ = false;
    double since_ = 0;
    double jumped_ = 0;
};

std::optional<Rect> CaptionOf(const Object& thing);  // the words below a button; none: it has no such words
