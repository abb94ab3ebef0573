// A new station swells once and throws stars, as soon as the player can see it.
#pragma once

#include <string_view>

#include "engine/stage/Component.h"
#include "engine/time/Task.h"

class Kitchen;

class AnimationNewMaterial4 final : public Component {
public:
    static void AddTo(const Kitchen& kitchen);  // to stations of this kitchen that are new tonight

    explicit AnimationNewMaterial4(std::string_view key) : key_(key) {}

    void OnStart() override { Pulse(); }

private:
    Task Pulse();

    std::string_view key_;  // the key that remembers that the station was shown
};
