// Two more ways to be the only one of a kind.
#pragma once

#include <memory>

#include "core/support/Singleton.h"

// Lives with its scene. Instance may be none.
template <class T>
class SingletonOnce : public OnlyOne<T> {
public:
    static Ref<T> Instance() { return OnlyOne<T>::instance; }

    void OnCreate() override { this->Claim(); }
};

// No component: made on first use, kept until Release.
template <class T>
class Singleton {
public:
    static T& Instance() {
        if (!Only()) Only() = std::make_unique<T>();
        return *Only();
    }
    static void Release() { Only().reset(); }

private:
    static std::unique_ptr<T>& Only() {
        static std::unique_ptr<T> only;
        return only;
    }
};
