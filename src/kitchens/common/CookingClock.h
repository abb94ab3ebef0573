// The ring over a pan. It fills like the hand of a watch while food cooks, is green with a tick once the food is done,
// and turns red and throbs shortly before it burns.
#pragma once

#include <vector>

#include "engine/stage/Component.h"

class Image;
class TimeCooking;

class CookingClock final : public Component {
public:
    explicit CookingClock(const TimeCooking& time) : time_(time) {}

    void OnCreate() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    enum Face : unsigned char { Cooking, Done, Burning };

    Face FaceNow() const;
    void Wear(Face face);

    const TimeCooking& time_;
    Face face_ = Cooking;
    float size_ = 1;  // the scale that the clock was drawn with
    std::vector<Ref<Object>> faces_;
    std::vector<Ref<Image>> fills_;
};
