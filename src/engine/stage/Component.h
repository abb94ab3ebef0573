// A piece of behaviour that an object carries: a button's wobble, a customer's patience, a picture.
#pragma once

#include <functional>

#include "engine/stage/Ref.h"
#include "engine/time/Timers.h"

class Object;
struct Touch;

class Component : public Living {
public:
    Object& object;

    Component();
    ~Component() override;

    // A component's life, in this order. OnEnable comes with every showing, OnStart once, before the object's first
    // frame.
    virtual void OnCreate() {}
    virtual void OnEnable() {}
    virtual void OnStart() {}
    virtual void OnFrame() {}
    virtual void OnDisable() {}
    virtual void OnDestroy() {}

    // What a finger or a mouse does to the object, or to something on it that doesn't listen itself.
    virtual void OnPress(const Touch&) {}
    virtual void OnRelease(const Touch&) {}
    virtual void OnClick(const Touch&) {}
    virtual void OnEnter(const Touch&) {}
    virtual void OnExit(const Touch&) {}
    virtual void OnDrag(const Touch&) {}
    // Asked at each press, of a component that could be dragged. True: this finger only stops a movement, and taps
    // nothing inside.
    virtual bool IsStoppedBy(const Touch&) { return false; }

    // True: the player turned to something else. False: the player came back.
    virtual void OnAway(bool) {}

    // The component's own switch. Switched off, a component hears nothing, but its timers and tweens go on.
    void Enable(bool on);
    bool IsEnabled() const { return on_; }
    bool IsActive() const { return active_; }  // switched on, and its object is shown

    template <class T>
    void After(float seconds, void (T::*method)(), Clock clock = Clock::Game) {
        TimerStore::Arm(*this, {static_cast<Method>(method)}, seconds, 0, clock);
    }
    void After(float seconds, std::function<void()> action, Clock clock = Clock::Game) {
        TimerStore::Arm(*this, {nullptr, std::move(action)}, seconds, 0, clock);
    }
    template <class T>
    void Every(float first, float period, void (T::*method)(), Clock clock = Clock::Game) {
        TimerStore::Arm(*this, {static_cast<Method>(method)}, first, period, clock);
    }
    template <class T>
    void Cancel(void (T::*method)()) {
        TimerStore::Cancel(*this, static_cast<Method>(method));
    }
    template <class T>
    bool IsWaiting(void (T::*method)()) const {
        return TimerStore::IsArmed(*this, static_cast<Method>(method));
    }
    void CancelAll() { TimerStore::CancelAll(*this); }
    void StopTasks();

private:
    friend class Object;
    friend class Stage;
    friend struct TouchRoute;

    void Wake();
    void Sleep();

    enum Hears : unsigned char { Frame = 1, Press = 2, Release = 4, Click = 8, Hover = 16, Drag = 32 };
    template <class T>
    static unsigned char HearsOf();

    unsigned char hears_ = 0;  // the steps and touches that its class answers to
    bool on_ = true;
    bool active_ = false;
    bool created_ = false;
    bool started_ = false;
    int frameSlot_ = -1;
};

// Whether a class has a step of its own. A class that leaves a step alone inherits Component's, and isn't called for
// it.
template <class T>
unsigned char Component::HearsOf() {
    using Plain = void (Component::*)();
    using Touched = void (Component::*)(const Touch&);
    const auto own = [](auto method, auto plain) { return !std::is_same_v<decltype(method), decltype(plain)>; };
    unsigned char hears = 0;
    if (own(&T::OnFrame, Plain{})) hears |= Frame;
    if (own(&T::OnPress, Touched{})) hears |= Press;
    if (own(&T::OnRelease, Touched{})) hears |= Release;
    if (own(&T::OnClick, Touched{})) hears |= Click;
    if (own(&T::OnEnter, Touched{}) || own(&T::OnExit, Touched{})) hears |= Hover;
    if (own(&T::OnDrag, Touched{})) hears |= Drag;
    return hears;
}
