// What lies on a button dips every three seconds, wobbles and springs back: something free waits there. Once it is
// switched off, it comes to rest.
#pragma once

#include "engine/stage/Component.h"

class TryButtonAnimation final : public Component {
public:
    Ref<Object> Background;
    float time = 1;  // seconds: the springing back takes twice as long

    void OnStart() override { Every(0, 3, &TryButtonAnimation::Anim); }
    void Anim();
};
