// Delayed and repeating calls of a component's methods. They go on while their object is hidden, and end with it.
#pragma once

#include <array>
#include <bit>
#include <cstddef>
#include <functional>

#include "engine/stage/Ref.h"
#include "engine/time/Time.h"

class Component;

// Any component's method, made comparable: a timer is found again by the method it calls.
struct MethodKey {
    std::array<std::size_t, 2> bits{};
    friend bool operator==(const MethodKey&, const MethodKey&) = default;

    template <class T>
    static MethodKey Of(void (T::*method)()) {
        return {std::bit_cast<std::array<std::size_t, 2>>(method)};
    }
    template <class T>
    void Call(Component& owner) const {
        (static_cast<T&>(owner).*std::bit_cast<void (T::*)()>(bits))();
    }
};

class TimerStore {
public:
    struct Call {
        MethodKey method;
        void (*run)(Component&, const MethodKey&) = nullptr;
        std::function<void()> action;  // instead of a method
    };

    // period 0: once. A first call is never made inside the call that armed it.
    static void Arm(Component& owner, Call call, float first, float period, Clock clock);
    static void Cancel(const Component& owner, const MethodKey& method);
    static void CancelAll(const Component& owner);
    static bool IsArmed(const Component& owner, const MethodKey& method);

    static void Step();
    static void Clear();
};
