// A thing on a button that dips every three seconds, wobbles and springs back: something free waits there. Switched
// off, it comes to rest.
#pragma once

#include "engine/stage/Component.h"

class TryButtonAnimation final : public Component {
public:
    Ref<Object> Background;
    float time = 1;  // seconds for the dip; springing back takes twice as long

    void OnStart() override { Every(0, 3, &TryButtonAnimation::Anim); }
    void Anim();
};
