// Small answers of the screen to a finger: a thing shrinks a little while it is pressed. They only move, like the
// springy buttons of AnimationButton.
#pragma once

#include "engine/time/Tween.h"
#include "engine/touch/Button.h"

// What ButtonHandle and ClickItem share: they are triggers themselves, and hang their own press and release on the
// object's first one.
class PressHandle : public EventTrigger {
public:
    Ref<Button> btnComponent;
    Ref<EventTrigger> eventTrigger;

    static void AddEventTriggerListener(EventTrigger& trigger, TouchKind eventType,
                                        std::function<void(const Touch&)> callback);

    void OnStart() override;

    virtual void ScaleButton(const Touch&) = 0;
    virtual void ScaleOriginButton(const Touch&);
    void PunchScaleEffect();  // a slow pulse, for as long as the button is switched on

protected:
    Tween tweener_;   // the pulse's shrinking
    Tween tweener2_;  // the way back after a release
};

class ButtonHandle final : public PressHandle {
public:
    void ScaleButton(const Touch&) override;
    void OnHover(const Touch&);
    void OnExitHover(const Touch&);
    void OnDisable() override;
};

class ClickItem final : public PressHandle {
public:
    void ScaleButton(const Touch&) override;
};
