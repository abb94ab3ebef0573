#include "core/sound/SoundManager.h"

#include "core/sound/Loudness.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Stage.h"
#include "engine/store/Preferences.h"

void SoundManager::OnCreate() {
    if (instance) return object.Destroy();
    instance = *this;
    audio_ = object.GetOrAdd<AudioSource>();
    Stage::Keep(object);
}

void SoundManager::OnStart() {
    Loudness::volumSound = Preferences::GetFloat("SoundSetting", 1);
    Loudness::volumMusic = Preferences::GetFloat("MusicSetting", 1) * 0.7f;
}

void SoundManager::Play(std::string_view clip, float factor) {
    if (!audio_) return;
    audio_->SetVolume(std::min(Loudness::volumSound * factor, 1.0f));
    audio_->Play(clip);
}

Task SoundManager::SoundRecycleBin() {
    co_await Seconds(0.5f);
    Play("sound_RecycleBin");
}

void SoundManager::PlaySound(Object& g, std::string_view s) {
    AudioSource& voice = g.Add<AudioSource>(s);
    voice.SetVolume(Loudness::volumSound);
    voice.Play();
    voice.After(
        Sounds::Length(s), [&voice] { voice.object.Remove(voice); }, Clock::Real);
}
