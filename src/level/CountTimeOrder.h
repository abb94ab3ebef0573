// A waiting customer's speech bubble: as wide as the order, with a bar below it that shows how much patience is left.
#pragma once

#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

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

    void EffectEatCupcake();  // a lollipop slides along the bar, and fills it

    float Fill() const;
    void SetFill(float fill);

    void OnEnable() override;
    void OnFrame() override;

private:
    enum Mood : unsigned char { Happy, Sad, Angry, Pink };

    void Feel(Mood mood);
    void Spread(float dishes);
    void Shiver();
    bool IsHappyHour() const;

    float dishes_ = 3;  // between two numbers while it closes up
    Tween closing_;
    Mood mood_ = Happy;
    Ref<Image> paper_, tail_;
    Ref<Image> img_;
    Ref<Object> iconCupcake_;
    Ref<PlayerController> customer_;
};
