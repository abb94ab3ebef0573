// The player comes back from the kitchen with a heart less: it flies off the map's heart bar.
#pragma once

#include "core/wallet/TimerHeart.h"
#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"

class HeartAnimationControl final : public Component {
public:
    static constexpr Remembered<bool>& isHeartAnimation = TimerHeart::isHeartAnimation;
    static inline Announcement<> fliesOff;

    Ref<Object> heartAnimation = object["heartAnimation"];

    void OnStart() override {
        if (isHeartAnimation) FlyHeart();
    }

private:
    Task FlyHeart();
};
