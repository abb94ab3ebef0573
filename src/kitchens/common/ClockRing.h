// How a cooking clock looks: a ring that fills like the hand of a watch, green with a check once the food is done, and
// red shortly before it burns.
#pragma once

#include <vector>

#include "engine/stage/Component.h"

class Image;

class ClockRing final : public Component {
public:
    enum Face : unsigned char { Cooking, FastCooking, Done, Burning };

    void OnCreate() override;

    void Begin(Face face);  // the ring begins from nothing on
    void Wear(Face face);   // the ring looks different, and goes on from where it stands
    void SetFill(float fill);
    float Fill() const { return fill_; }
    Face Worn() const { return face_; }

private:
    Face face_ = Cooking;
    float fill_ = 0;
    std::vector<Ref<Object>> faces_;
    std::vector<Ref<Image>> fills_;
};
