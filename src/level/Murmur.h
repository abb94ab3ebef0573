// The voices of the guests in the background: the more guests are there, the louder.
#pragma once

#include "core/sound/SteadySound.h"

class Murmur final : public Component {
public:
    void OnStart() override;
    void OnFrame() override;

private:
    Ref<SteadySound> sound_;
};
