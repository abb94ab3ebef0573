// Several guests want the same dish, and it lies ready: a golden frame in the bubble shows who gets it.
#pragma once

#include "engine/stage/Object.h"

class Kitchen;
class Place;
class PlayerController;

class NextInLine final : public Component {
public:
    explicit NextInLine(const Kitchen& kitchen) : kitchen_(kitchen) {}

    void OnStart() override;

private:
    void Look();
    // Where the dish lies that this guest gets before others. None: null
    const Place* ReadyFor(const PlayerController& guest, int code) const;
    void Explain(const Place& dish);

    const Kitchen& kitchen_;
    bool isExplained_ = false;  // this evening
};
