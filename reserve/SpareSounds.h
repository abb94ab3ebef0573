// Short sounds that nothing in the game makes.
#pragma once

#include "core/sound/SoundManager.h"

struct SpareSounds {
    static void SoundFoodClick() { SoundManager::Play("sound_tap_food"); }
    static void Sound_BuyTime() { SoundManager::Play("sound_buyTime"); }
};
