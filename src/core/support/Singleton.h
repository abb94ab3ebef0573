// A component that exists only once, and is found from anywhere.
#pragma once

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

// The first one stays. A second one destroys its own object at once.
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

// Lives on through all scenes, and is made when it is first asked for.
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
