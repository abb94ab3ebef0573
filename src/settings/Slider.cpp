/*
 * Turns the place of a finger into a part of the way and puts the knob there. OnPress settles the
 * grip, OnDrag adds it to each new place, and MoveTo reports only a value that has really changed.
 */
#include "settings/Slider.h"

#include <algorithm>
#include <cmath>

#include "engine/time/Tween.h"
#include "engine/touch/Touch.h"

namespace {
constexpr float kHeld = 1.15f;
constexpr float kGrip = 0.2f;  // a finger as near as this holds the knob; one further away calls the knob there
}  // namespace

void Slider::OnCreate() {
    way_ = object["Way"];
    knob_ = object["Knob"];
    value(value_);
}

void Slider::value(float part) {
    value_ = std::clamp(part, 0.0f, 1.0f);
    // A value set before OnCreate has found the parts is kept, and OnCreate draws it.
    if (!way_ || !knob_) return;
    const Rect& way = way_->rect;
    knob_->position.x = way_->position.x + std::lerp(way.left, way.Right(), value_);
}

void Slider::OnPress(const Touch& touch) {
    Tween::Scale(*knob_, kHeld, 0.1f).As(Ease::OutBack).Real();
    const float part = PartAt(touch.at);
    // With the knob at 0.5, a press at 0.4 gives a grip of 0.1, so a drag to 0.6 puts the knob at
    // 0.7 without a jump. A press at 0.8 is too far off: the grip is 0 and the knob comes to the
    // finger.
    grip_ = std::abs(part - value_) < kGrip ? value_ - part : 0;
    if (grip_ == 0) MoveTo(part);
}

void Slider::OnDrag(const Touch& touch) { MoveTo(PartAt(touch.at) + grip_); }

void Slider::OnRelease(const Touch&) { Tween::Scale(*knob_, 1, 0.2f).As(Ease::OutBack).Real(); }

void Slider::MoveTo(float part) {
    const float before = value_;
    value(part);
    if (value_ != before && onMoved) onMoved();
}

float Slider::PartAt(Vec2 at) const {
    const Rect& way = way_->rect;
    // May lie below 0 or above 1 when the finger leaves the way. The clamp in value() takes care
    // of that.
    return (way_->PlaceOnCanvas().Inverse(at).x - way.left) / way.width;
}
