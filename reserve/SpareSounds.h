// Short sounds that nothing in the game makes.
#pragma once

#include "core/sound/SoundManager.h"

struct SpareSounds {
    static void SoundFoodClick() { SoundManager::Play("sound_tap_food"); }
    static void Sound_BuyTime() { SoundManager::Play("sound_buyTime"); }
    // Once, whatever its name says: a pan that burns is heard, and doesn't go on for ever.
    static void PlayLoopSound(Object& g, std::string_view s) { SoundManager::PlaySound(g, s); }
};
