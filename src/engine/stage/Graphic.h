// What an object shows itself: an image, a text, particles. It also decides whether the object catches a finger.
#pragma once

#include "engine/stage/Component.h"
#include "engine/stage/Geometry.h"

class Painter;

class Graphic : public Component {
public:
    Colour colour;             // white: as drawn
    float fill = 1;            // how much of the graphic is seen, 0 to 1, if its kind can be filled
    bool catchesTouch = true;  // off: fingers reach what lies behind

    // place is the object's place on the canvas; alpha that of all objects above.
    virtual void Draw(Painter& painter, const Placement& place, float alpha) = 0;
};

// A tap target without a picture, or a place for something that code puts there.
class Area final : public Graphic {
public:
    void Draw(Painter&, const Placement&, float) override {}
};
