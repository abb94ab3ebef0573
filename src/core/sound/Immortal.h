// The mixer, through which all sounds and music pass until the game ends. Nothing else sets the general volume: to
// silence the game, hold a Silence.
#pragma once

#include "engine/stage/Component.h"

class Immortal final : public Component {
public:
    static inline Ref<Immortal> instance;

    static void MuteSound() { Count(1); }
    static void UnmuteSound() { Count(-1); }  // once for each MuteSound

    void OnCreate() override;

private:
    static void Count(int change);

    static inline int silences_ = 0;
};
