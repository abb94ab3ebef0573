// Short sounds that nothing in the game makes, and silence.
#pragma once

#include "core/sound/Immortal.h"
#include "core/sound/SoundManager.h"

struct SpareSounds {
    static void SoundFoodClick() { SoundManager::Play("sound_tap_food"); }
    static void Sound_BuyTime() { SoundManager::Play("sound_buyTime"); }

    static void MuteSound() { Immortal::Set(-80); }  // until Immortal::UnmuteSound
};
