// The game is silent as long as a Silence exists. A video, which has its own sound, holds one.
#pragma once

#include "core/sound/Immortal.h"

class Silence {
public:
    Silence() { Immortal::MuteSound(); }
    ~Silence() { Immortal::UnmuteSound(); }
    Silence(const Silence&) = delete;
    Silence& operator=(const Silence&) = delete;
};
