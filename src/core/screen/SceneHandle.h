// The running scene, and the way to a new window over it: SceneHandle::Open("Prefab/Settings"). What a scene keeps at
// hand, such as the map's wheel, is built hidden with it, and shown through its own reference; UIManager makes what all
// scenes share, such as message boxes and the chest.
#pragma once

#include <string_view>

#include "engine/stage/Object.h"

class SceneHandle : public Component {
public:
    static inline Ref<SceneHandle> live;  // the map's, a kitchen's or a shop of upgrades'; none while the game starts

    Ref<Object> canvasParent;  // where windows go

    // A copy of that template, over the live scene. None: there is no such scene or template.
    static Object* Open(std::string_view popup);
    static Object* OpenOnline(std::string_view popup);  // or, without a network, the notice that says so

    void OnCreate() override {
        live = *this;
        if (!canvasParent) canvasParent = object;
    }
};
