// A treat on its way from a booster's button to a guest. It leaves a trail of sparkles, and bursts when it is there:
// only then the player sees what the guest pays.
#pragma once

#include "engine/stage/Object.h"

class MoveFoodCupCake final : public Component {
public:
    enum Treat : bool { food_candy, food_cupcake };  // a lollipop, a basket

    Ref<Object> _target;

    MoveFoodCupCake(Treat treat, int price) : treat_(treat), price_(price) {}

    static void Send(Treat treat, int price, Object& button, Object& guest);

    void OnStart() override;

private:
    void LeaveSparkle();
    void Arrive();

    Treat treat_;
    int price_;
};
