// Gives lost hearts back, one after the other. It lives as long as the game; with it come the prices and presents that
// the whole game needs.
#pragma once

#include "core/NotBuilt.h"
#include "engine/Component.h"

class TimerHeart final : public Component {
public:
    static inline Ref<TimerHeart> intance;

    static inline float timeCoutHeart = 1800;  // seconds until a heart is back

    void OnEnable() override;
    void OnStart() override;

    void updateState() { NotBuilt("TimerHeart::updateState"); }
    void SaveTime() { NotBuilt("TimerHeart::SaveTime"); }
};
