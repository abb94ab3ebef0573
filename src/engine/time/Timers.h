// Delayed and repeating calls of a component's methods. They go on while their object is hidden, and end with it.
#pragma once

#include <functional>

#include "engine/stage/Ref.h"
#include "engine/time/Time.h"

class Component;

using Method = void (Component::*)();  // of any component; a timer is found again by it

class TimerStore {
public:
    struct Call {
        Method method = nullptr;
        std::function<void()> action = {};  // instead of a method
    };

    // Calls after `first` seconds, and then every `period` seconds; 0: once. The first call is never made inside Arm
    // itself.
    static void Arm(Component& owner, Call call, float first, float period, Clock clock);
    static void Cancel(const Component& owner, Method method);
    static void CancelAll(const Component& owner);
    static bool IsArmed(const Component& owner, Method method);

    static void Step();
    static void Clear();
};
