// The hand that points at the very first tip on the counter. It goes away with the tip, or after a while.
#pragma once

#include "engine/stage/Object.h"
#include "level/LessonRules.h"

class CoinsEffect;

class HandPointer final : public Component, public LessonRules {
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
