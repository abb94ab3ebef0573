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
    static Vec2 PlaceOf(int dish, int dishes);  // seen from the middle

    float Fill() const;

    void OnEnable() override;
    void OnFrame() override;

private:
    enum Look : unsigned char { Happy, Sad, Angry, Pink };

    Look HowCustomerFeels() const;
    void Wear(Look look);
    void Spread(float dishes);
    void Shiver();

    float dishes_ = 3;  // how many the bubble has room for; while it closes up, something between two numbers
    Tween closing_;
    Look look_ = Happy;
    Ref<Image> paper_, tail_;
    Ref<Image> img_;
    Ref<PlayerController> customer_;
};
