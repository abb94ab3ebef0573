// How loud the player wants sounds and music. Those that play already follow at once, in every scene.
#pragma once

#include "core/storage/Stored.h"

struct Loudness {
    static inline Stored<float> storedSound{"SoundSetting", PreferenceKey::Device, 1, {0, 1}};
    static inline float volumSound = 0;  // of effects, 0 to 1; silent until the sound manager has started
    static inline float volumMusic = 0;  // of music; 0 also when it is switched off

    static void Recall();  // from the save
    static void SetSounds(float volume);
    static void SwitchSounds();  // off, or on again and as loud as before
    static float StoredMusic();
    static void SetMusic(float volume);
    static void SwitchMusic();  // on or off. Switched on, music is always heard, even if the slider stood at 0
};
