// A video has its own sound: the game is silent until the video is over.
#pragma once

#include <memory>
#include <utility>

#include "core/support/Answer.h"
#include "engine/sound/Sounds.h"

inline Answer<bool> InSilence(Answer<bool> whenOver) {
    const auto before = std::make_shared<float>(Sounds::Volume());
    Sounds::SetVolume(0);
    return [before, over = std::move(whenOver)](bool toItsEnd) {
        if (const float volume = std::exchange(*before, 0); Sounds::Volume() == 0) Sounds::SetVolume(volume);
        over(toItsEnd);
    };
}
