// Rockets that burst, now here, now there, in a field around their object; also while the game is paused.
#pragma once

#include "engine/stage/Object.h"

class Fireworks final : public Component {
public:
    explicit Fireworks(Vec2 field) : field_(field) {}

    void OnEnable() override;
    void OnDisable() override { CancelAll(); }

private:
    void Burst();

    Vec2 field_;
    std::size_t next_ = 0;
};
