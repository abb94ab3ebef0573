// The running scene, and the way to a new window over it: SceneHandle::Open("Prefab/Settings"). What a scene keeps at
// hand, such as the map's wheel, is built hidden with it, and shown through its own reference; UIManager makes what all
// scenes share, such as message boxes and the chest.
#pragma once

#include <string_view>

#include "engine/stage/Object.h"

class SceneHandle : public Component {
public:
    static inline Ref<SceneHandle> live;  // a map, a kitchen or a shop of upgrades; null while the game starts

    Ref<Object> canvasParent;  // where windows go

    // Opens a copy of that template over the live scene. Null: there is no scene, or no such template.
    static Object* Open(std::string_view popup);
    static Object* OpenOnline(std::string_view popup);  // without a network, opens the notice that says so

    void OnCreate() override {
        live = *this;
        if (!canvasParent) canvasParent = object;
    }
};
