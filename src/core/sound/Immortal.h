// Holds the mixer, through which everything passes that the player hears, from its first scene until the game ends.
#pragma once

#include "engine/stage/Component.h"

class Immortal final : public Component {
public:
    static inline Ref<Immortal> instance;

    static void UnmuteSound() { Set(0); }
    static void Set(float decibels);

    void OnCreate() override;
    void OnEnable() override { UnmuteSound(); }
};
