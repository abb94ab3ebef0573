// Three ways to be the only one of a kind, and to be found by everybody.
#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/stage/Object.h"
#include "engine/stage/Stage.h"

template <class T>
constexpr std::string_view TypeName() {
    constexpr std::string_view text = __PRETTY_FUNCTION__;  // "… [with T = SoundManager; …]"
    constexpr std::size_t from = text.find("T = ") + 4;
    return text.substr(from, text.find_first_of(";]", from) - from);
}

// What the three have in common: the first one stays, a later one takes its object away, and is dead at once.
template <class T>
class OnlyOne : public Component {
protected:
    static inline Ref<T> instance;

    bool Claim() {
        if (!instance) instance = static_cast<T&>(*this);
        if (instance == static_cast<T*>(this)) return true;
        object.Destroy();
        return false;
    }
};

// Lives on through all scenes, and is made when somebody asks for it first.
template <class T>
class SingletonPersistent : public OnlyOne<T> {
public:
    static T& Instance() {
        Ref<T>& one = OnlyOne<T>::instance;
        if (!one) one = Stage::FindComponent<T>();
        if (!one) one = Stage::Kept().AddChild(std::string(TypeName<T>())).template Add<T>();
        return *one;
    }

    void OnCreate() override {
        if (this->Claim()) Stage::Keep(this->object);
    }
};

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
