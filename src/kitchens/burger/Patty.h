// A patty in its pan: raw, done, burnt.
#pragma once

#include "engine/stage/Component.h"
#include "engine/stage/Geometry.h"

class Patty final : public Component {
public:
    void OnCreate() override;

    void Fry(Vec2 from);           // it comes from that point of the canvas
    void Turn();                   // done: it jumps and shows its brown side
    void Smoulder(float seconds);  // turns darker, until it burns
    void Burn();

private:
    void Show(const char* state);
    void Sizzle(float degrees);

    Ref<Object> meat_, steam_, smoke_, glint_;
};
