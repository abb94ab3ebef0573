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
    // The place of the dish that this guest gets before others. Null: none lies ready.
    const Place* ReadyFor(const PlayerController& guest, int code) const;
    void Explain(const Place& dish);

    const Kitchen& kitchen_;
    bool isExplained_ = false;  // the frame was explained this evening
};
