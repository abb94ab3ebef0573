/*
 * Takes a component in and out of action: Enable sets its switch, while Wake and Sleep call its
 * steps and let it join or leave the frames.
 */
#include "engine/stage/Component.h"

#include "engine/stage/Object.h"
#include "engine/stage/Stage.h"
#include "engine/time/Task.h"

Component::Component() : object(*Object::building_) {}

Component::~Component() = default;

void Component::Enable(bool on) {
    if (on_ == on) return;
    on_ = on;
    if (!object.awake_) return;
    if (on) Wake();
    else Sleep();
}

void Component::StopTasks() { TaskStore::StopAll(*this); }

void Component::Wake() {
    if (active_ || !IsAlive()) return;
    if (!created_) {
        created_ = true;
        OnCreate();
    }
    // OnCreate may have switched it off, hidden its object or woken it already, so everything is
    // asked again.
    if (active_ || !on_ || !object.awake_ || !IsAlive()) return;
    active_ = true;
    OnEnable();
    if (!active_) return;
    if (started_) Stage::JoinFrames(*this);
    else Stage::AwaitStart(*this);
}

void Component::Sleep() {
    if (!active_) return;
    active_ = false;
    Stage::LeaveFrames(*this);
    OnDisable();
}
