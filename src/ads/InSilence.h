// A video has its own sound: the game is silent until the video is over.
#pragma once

#include <memory>
#include <optional>
#include <utility>

#include "core/sound/Silence.h"
#include "core/support/Answer.h"

inline Answer<bool> InSilence(Answer<bool> whenOver) {
    return
        [silence = std::make_shared<std::optional<Silence>>(std::in_place), over = std::move(whenOver)](bool toItsEnd) {
            silence->reset();
            over(toItsEnd);
        };
}
