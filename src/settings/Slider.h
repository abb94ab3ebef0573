// A knob that a finger moves along its way, from 0 on the left to 1 on the right.
#pragma once

#include <functional>

#include "engine/stage/Object.h"

class Slider final : public Component {
public:
    std::function<void()> onMoved;  // the player has moved the knob

    float value() const { return value_; }
    void value(float part);  // moves the knob without calling onMoved

    void OnCreate() override;
    void OnPress(const Touch& touch) override;
    void OnDrag(const Touch& touch) override;
    void OnRelease(const Touch&) override;

private:
    void MoveTo(float part);
    float PartAt(Vec2 at) const;

    Ref<Object> way_;
    Ref<Object> knob_;
    float value_ = 0;
    float grip_ = 0;  // how far from the knob's middle the finger holds it
};
