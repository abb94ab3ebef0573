// Whoever needs the game to be silent holds one, such as a video, which has its own sound. Everything is heard again as
// soon as nobody does.
#pragma once

#include "core/sound/Immortal.h"

class Silence {
public:
    Silence() { Immortal::MuteSound(); }
    ~Silence() { Immortal::UnmuteSound(); }
    Silence(const Silence&) = delete;
    Silence& operator=(const Silence&) = delete;
};
