// A waiting customer's speech bubble: as high as the order, with a bar beside it that shows how much patience is left.
#pragma once

#include "engine/stage/Object.h"

class Image;
class PlayerController;

class CountTimeOrder final : public Component {
public:
    float _TimeWait = 1;  // seconds in which a full bar runs out

    CountTimeOrder();

    void MakeRoom(int dishes);                  // none: it goes
    static Vec2 PlaceOf(int dish, int dishes);  // seen from the middle

    // How the customer feels. Where coins are earned, every dish brings all patience back.
    void SetStateOrder();
    void SetStateOrderSad();
    void SetStateOrderAngry();

    void SetStatePinkBar();  // happy hour: nobody grows impatient
    void SetStateOrderHappyHour();
    void SetTimeBarAfterHappy();

    void EffectEatCupcake();  // a lollipop slides up the bar, and fills it

    float Fill() const;
    void SetFill(float fill);

    void OnEnable() override;
    void OnFrame() override;

private:
    enum Mood : unsigned char { Happy, Sad, Angry, Pink };

    void Feel(Mood mood);
    void Shiver();
    bool IsHappyHour() const;

    int dishes_ = 3;
    Mood mood_ = Happy;
    Ref<Image> paper_;
    Ref<Image> img_;
    Ref<Object> iconCupcake_;
    Ref<PlayerController> customer_;
};
