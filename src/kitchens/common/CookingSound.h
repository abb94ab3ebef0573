// How food sounds on the fire: it sizzles, softly once it is done, and warns shortly before it burns. A drink sounds
// higher, the fuller its glass is.
#pragma once

#include <string_view>

#include "engine/stage/Component.h"

class SteadySound;
class TimeCooking;

class CookingSound final : public Component {
public:
    // brim: how much higher a full glass sounds than an empty one.
    CookingSound(const TimeCooking& time, std::string_view loop, float brim = 1)
        : time_(time), loop_(loop), brim_(brim) {}

    void OnCreate() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    const TimeCooking& time_;
    std::string_view loop_;
    float brim_;
    Ref<SteadySound> sound_;
};
