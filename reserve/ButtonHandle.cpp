/*
 * Shrinks an object under a finger and brings it back on release, by tweens. OnStart hangs both
 * answers on the object's event trigger, and the subclasses choose how far a press shrinks it.
 */
#include "reserve/ButtonHandle.h"

#include "engine/stage/Graphic.h"

void PressHandle::AddEventTriggerListener(EventTrigger& trigger, TouchKind eventType,
                                          std::function<void(const Touch&)> callback) {
    trigger.triggers.push_back({eventType, std::move(callback)});
}

void PressHandle::OnStart() {
    btnComponent = object.Get<Button>();
    eventTrigger = object.Get<EventTrigger>();
    // The call is virtual, so a ButtonHandle goes down to 0.95 and a ClickItem to 0.85, while the
    // way back is the same for both.
    AddEventTriggerListener(*eventTrigger, TouchKind::Press, [this](const Touch& touch) { ScaleButton(touch); });
    AddEventTriggerListener(*eventTrigger, TouchKind::Release,
                            [this](const Touch& touch) { ScaleOriginButton(touch); });
}

void PressHandle::ScaleOriginButton(const Touch&) { tweener2_ = Tween::Scale(object, 1, 0.2f).Real(); }

void PressHandle::PunchScaleEffect() {
    if (!btnComponent || !btnComponent->IsEnabled()) return;
    // The end of the growing calls the method again, so the check above is what ends the pulse,
    // after the round under way.
    tweener_ = Tween::Scale(object, 0.8f, 1).Real().Then([this] {
        Tween::Scale(object, 1, 1).Real().Then([this] { PunchScaleEffect(); });
    });
}

void ButtonHandle::ScaleButton(const Touch&) { Tween::Scale(object, 0.95f, 0.2f).Real(); }

void ButtonHandle::OnHover(const Touch&) {
    if (Graphic* graphic = object.Picture()) graphic->colour = Colour{0xc8, 0xc8, 0xc8};
}

void ButtonHandle::OnExitHover(const Touch&) {
    if (Graphic* graphic = object.Picture()) graphic->colour = Colour{};
}

void ButtonHandle::OnDisable() {
    tweener_.Stop();
    tweener2_.Stop();
}

void ClickItem::ScaleButton(const Touch&) { Tween::Scale(object, 0.85f, 0.2f).Real(); }
