#include "core/sound/Loudness.h"

#include "engine/sound/Sounds.h"

namespace {
Stored<float> music{"MusicSetting", PreferenceKey::Device, 1, {0, 1}};
Stored<bool> isMusicOn{"enableSound", PreferenceKey::Device, true};
}  // namespace

void Loudness::Recall() {
    volumSound = storedSound;
    volumMusic = StoredMusic();
    Sounds::SetMusicVolume(volumMusic);
}

float Loudness::StoredMusic() { return isMusicOn ? music.Get() : 0.0f; }

void Loudness::SetMusic(float volume) {
    music = volume;
    if (volume > 0) isMusicOn = true;
    Recall();
}

void Loudness::SwitchMusic() {
    const bool isOn = StoredMusic() == 0;
    isMusicOn = isOn;
    if (isOn && StoredMusic() == 0) music = 1;
    Recall();
}
