// The fuller the room, the more it murmurs.
#pragma once

#include "core/sound/SteadySound.h"

class Murmur final : public Component {
public:
    void OnStart() override;
    void OnFrame() override;

private:
    Ref<SteadySound> sound_;
};
