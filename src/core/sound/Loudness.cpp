/*
 * Keeps the volumes in use in step with the stored ones. Sounds are written to both at once, while
 * changes to music go to the store first and reach the mixer through Recall.
 */
#include "core/sound/Loudness.h"

#include "core/state/Remembered.h"
#include "engine/sound/Sounds.h"

namespace {
Stored<float> music{"MusicSetting", PreferenceKey::Device, 1, {0, 1}};
Stored<int> musicSwitch{"enableSound", PreferenceKey::Device, 1};  // on only at 1
Remembered<float> heard(1);  // how loud the sounds were before they were switched off
}  // namespace

void Loudness::Recall() {
    volumSound = storedSound;
    volumMusic = StoredMusic();
    Sounds::SetMusicVolume(volumMusic);
}

void Loudness::SetSounds(float volume) { storedSound = volumSound = volume; }

void Loudness::SwitchSounds() {
    // heard starts at 1, so sounds that were already at 0 when the game began come back at full
    // volume.
    if (volumSound == 0) return SetSounds(heard);
    heard = volumSound;
    SetSounds(0);
}

float Loudness::StoredMusic() { return musicSwitch == 1 ? music.Get() : 0.0f; }

void Loudness::SetMusic(float volume) {
    music = volume;
    // A volume of 0 leaves the switch as it is.
    if (volume > 0) musicSwitch = 1;
    Recall();
}

void Loudness::SwitchMusic() {
    const bool isOn = StoredMusic() == 0;
    musicSwitch = isOn ? 1 : 0;
    // With the slider at 0, the switch alone would leave the music silent, so the slider goes to
    // 1.
    if (isOn && StoredMusic() == 0) music = 1;
    Recall();
}
