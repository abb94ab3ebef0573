// A waiting customer's speech bubble: as wide as the order, with a bar below it that shows how much patience is left.
#pragma once

#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

class Image;
class PlayerController;

class CountTimeOrder final : public Component {
public:
    CountTimeOrder();

    void MakeRoom(int dishes);
    static Vec2 PlaceOf(int dish, int dishes);  // the dish's place, seen from the bubble's middle

    float Fill() const;

    void OnEnable() override;
    void OnFrame() override;

private:
    enum Look : unsigned char { Happy, Sad, Angry, Pink };

    Look HowCustomerFeels() const;
    void Wear(Look look);
    void Spread(float dishes);
    void Shiver();

    float dishes_ = 3;  // for how many dishes the bubble has room; something between two numbers while it closes up
    Tween closing_;
    Look look_ = Happy;
    Ref<Image> paper_, tail_;
    Ref<Image> img_;
    Ref<PlayerController> customer_;
};
