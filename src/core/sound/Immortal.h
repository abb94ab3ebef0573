// Holds the mixer, through which everything passes that the player hears, from its first scene until the game ends.
#pragma once

#include "engine/stage/Component.h"

class Immortal final : public Component {
public:
    static inline Ref<Immortal> instance;

    float mute = -80;  // decibels
    float unmute = 0;

    void MuteSound() const { Set(mute); }
    void UnmuteSound() const { Set(unmute); }

    void OnCreate() override;
    void OnEnable() override { UnmuteSound(); }

private:
    static void Set(float decibels);
};
