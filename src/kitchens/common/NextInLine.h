// Several guests want the same dish, and it lies ready: a golden frame in the bubble shows who gets it.
#pragma once

#include "engine/stage/Object.h"

class Kitchen;
class PlayerController;

class NextInLine final : public Component {
public:
    explicit NextInLine(const Kitchen& kitchen) : kitchen_(kitchen) {}

    void OnStart() override;

private:
    void Look();
    bool IsNext(const PlayerController& guest, int code) const;

    const Kitchen& kitchen_;
};
