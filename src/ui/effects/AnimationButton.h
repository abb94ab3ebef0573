// Buttons that feel soft: a press squashes them with a short wobble, a release lets them bounce back. What the button
// does, and its sound, is up to others.
#pragma once

#include "engine/stage/Component.h"

class AnimationButton : public Component {
public:
    bool isTap = false;  // the button is held down

    void RestAt(float size);  // part of the drawn size at which the button rests; 1 at first
    float Rest() const { return size_; }

    void OnPress(const Touch&) override;
    void OnRelease(const Touch&) override;
    void OnEnter(const Touch&) override;
    void OnExit(const Touch&) override;

protected:
    virtual bool IsDeaf() const { return false; }  // the button hears no touch at all for now
    virtual void WhenPressed() {}                  // called when the wobble of a press has come to rest
    virtual void WhenReleased() {}

private:
    void Squash();
    void Bounce();

    float size_ = 1;
};

// A button that keeps growing and shrinking a little, also while it is held.
class AnimationButtonScale final : public AnimationButton {
public:
    void OnEnable() override;

protected:
    void WhenPressed() override;
    void WhenReleased() override;
};
