// The hand over the very first tip. The tip waits for a finger, but not for ever: the kitchen goes on meanwhile.
#pragma once

#include "engine/stage/Object.h"
#include "level/ShiftLesson.h"

class CoinsEffect;

class HandPointer final : public Component, public ShiftLesson {
public:
    static void PointAt(Object& tip);

    explicit HandPointer(CoinsEffect& tip);

    bool IsRunning() const override { return IsActive(); }
    bool KeepsTips() const override { return true; }

    void OnCreate() override;
    void OnPress(const Touch& touch) override;

private:
    Ref<CoinsEffect> tip_;
};
