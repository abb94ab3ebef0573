// Buttons that move in other ways than today's.
#pragma once

#include "ui/effects/AnimationButton.h"

// Stands still while a lesson runs.
class AnimationButton1 final : public AnimationButton {
protected:
    bool IsDeaf() const override;
};

// Pops in a little after it was shown, breathes, and bounces when tapped.
class AnimationTest final : public Component {
public:
    bool isTap = false;

    void AnimationRun();

    void OnEnable() override;
    void OnPress(const Touch&) override;
    void OnRelease(const Touch&) override;
    void OnEnter(const Touch&) override;
    void OnExit(const Touch&) override;
    void OnClick(const Touch&) override;

private:
    void Bounce();
};
