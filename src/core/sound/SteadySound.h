// A sound that goes on: a pan that sizzles, a room full of guests. It follows the player's slider while it lasts.
#pragma once

#include <string_view>

#include "engine/sound/AudioSource.h"
#include "engine/stage/Component.h"

class SteadySound final : public Component {
public:
    float loud = 1;  // part of the volume that the player has chosen; it changes softly

    void Play(std::string_view clip, float itsLoudness = 1);
    void Bend(float pitch) { audio_->Bend(pitch); }
    void Stop() { audio_->Stop(); }
    void GoOn(bool on) { on ? audio_->Resume() : audio_->Pause(); }
    std::string_view Clip() const { return audio_->clip; }

    void OnCreate() override;
    void OnFrame() override;

private:
    Ref<AudioSource> audio_;
    float volume_ = 0;
};
