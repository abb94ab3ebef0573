#include "core/sound/Loudness.h"

#include "engine/sound/Sounds.h"
#include "engine/store/Preferences.h"

void Loudness::Recall() {
    volumSound = Preferences::GetFloat("SoundSetting", 1);
    volumMusic = StoredMusic();
    Sounds::SetMusicVolume(volumMusic);
}

float Loudness::StoredMusic() {
    return Preferences::GetInt("enableSound", 1) == 1 ? Preferences::GetFloat("MusicSetting", 1) : 0;
}

void Loudness::SetMusic(float volume) {
    Preferences::SetFloat("MusicSetting", volume);
    if (volume > 0) Preferences::SetInt("enableSound", 1);
    Recall();
}

void Loudness::SwitchMusic() {
    const bool isOn = StoredMusic() == 0;
    Preferences::SetInt("enableSound", isOn ? 1 : 0);
    if (isOn && StoredMusic() == 0) Preferences::SetFloat("MusicSetting", 1);
    Recall();
}
