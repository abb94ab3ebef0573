/*
 * Loops one sound at the player's volume times its own loudness. Play sets this product at once,
 * and OnFrame fades to it when either factor changes.
 */
#include "core/sound/SteadySound.h"

#include <utility>

#include "core/sound/Loudness.h"
#include "engine/stage/Object.h"

void SteadySound::OnCreate() { audio_ = object.Add<AudioSource>(); }

void SteadySound::Play(std::string_view clip, float itsLoudness) {
    loud = itsLoudness;
    volume_ = Loudness::volumSound * loud;
    audio_->SetVolume(volume_);
    audio_->Play(clip, AudioSource::Loop);
}

void SteadySound::OnFrame() {
    constexpr float kSoftly = 0.5f;
    const float volume = Loudness::volumSound * loud;
    // The new target is stored before the fade begins, so each change starts one fade and not one
    // every frame.
    if (std::exchange(volume_, volume) != volume) audio_->FadeTo(volume, kSoftly);
}
