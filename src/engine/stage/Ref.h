// Weak references: a Ref reads as null from the moment its object or component is destroyed.
#pragma once

#include <cstdint>
#include <type_traits>

// The base of everything that a Ref can refer to. Each holds a place in a common list, and gives it back when it is
// destroyed.
class Living {
public:
    Living();
    virtual ~Living();
    Living(const Living&) = delete;
    Living& operator=(const Living&) = delete;

    bool IsAlive() const { return roll_[place_] == birth_; }

protected:
    // From here on every Ref to this reads as null. The memory itself stays until the frame ends.
    void Die();

private:
    template <class T>
    friend class Ref;
    friend class TimerStore;
    friend class TaskStore;

    static std::uint32_t* roll_;  // for each place the birth number of its holder; 0: the place is free

    std::uint32_t place_;
    std::uint32_t birth_;
    // Whether timers, tasks or tweens have to be ended together with this. Most have none, which saves a search.
    bool hasTimers_ = false;
    bool hasTasks_ = false;
};

template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T& target) : Ref(&target) {}
    Ref(T* target) : target_(target) {
        if (!target) return;
        const Living& living = *target;
        place_ = living.place_;
        birth_ = living.IsAlive() ? living.birth_ : kNobody;
    }
    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other) : Ref(static_cast<T*>(other.Get())) {}

    T* Get() const { return target_ && Living::roll_[place_] == birth_ ? target_ : nullptr; }
    T* operator->() const { return Get(); }
    T& operator*() const { return *Get(); }
    explicit operator bool() const { return Get() != nullptr; }

    friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
    friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }
    friend bool operator==(const Ref& a, std::nullptr_t) { return a.Get() == nullptr; }

private:
    static constexpr std::uint32_t kNobody = 0xffffffff;

    T* target_ = nullptr;
    std::uint32_t place_ = 0;
    std::uint32_t birth_ = kNobody;
};
