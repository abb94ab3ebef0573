// The player comes back from the kitchen with a heart less: it flies off the map's heart bar.
#pragma once

#include "engine/stage/Object.h"
#include "engine/time/Task.h"

class HeartAnimationControl final : public Component {
public:
    static inline bool isHeartAnimation = false;  // one was lost, and the map hasn't shown it yet

    Ref<Object> heartAnimation;

    Task AddHeartFree();  // three as a present, in a moment

    void OnStart() override {
        if (isHeartAnimation) FlyHeart();
    }

private:
    Task FlyHeart();
};
