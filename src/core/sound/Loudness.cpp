#include "core/sound/Loudness.h"

#include "engine/sound/Sounds.h"

namespace {
Stored<float> music{"MusicSetting", PreferenceKey::Device, 1, {0, 1}};
Stored<int> musicSwitch{"enableSound", PreferenceKey::Device, 1};  // on only at 1
}  // namespace

void Loudness::Recall() {
    volumSound = storedSound;
    volumMusic = StoredMusic();
    Sounds::SetMusicVolume(volumMusic);
}

float Loudness::StoredMusic() { return musicSwitch == 1 ? music.Get() : 0.0f; }

void Loudness::SetMusic(float volume) {
    music = volume;
    if (volume > 0) musicSwitch = 1;
    Recall();
}

void Loudness::SwitchMusic() {
    const bool isOn = StoredMusic() == 0;
    musicSwitch = isOn ? 1 : 0;
    if (isOn && StoredMusic() == 0) music = 1;
    Recall();
}
