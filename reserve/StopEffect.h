// An effect that is over a moment after each showing.
#pragma once

#include "core/sound/Loudness.h"
#include "engine/sound/AudioSource.h"
#include "engine/stage/Object.h"

class StopEffect final : public Component {
public:
    Ref<AudioSource> audioSource;  // if it is heard

    void OnEnable() override {
        if (audioSource) audioSource->SetVolume(Loudness::volumSound);
        After(1.1f, &StopEffect::HideEffect);
    }
    void OnDisable() override { Cancel(&StopEffect::HideEffect); }

private:
    void HideEffect() { object.Hide(); }
};
