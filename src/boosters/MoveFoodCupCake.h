// A treat on its way from a booster's button to a guest. It leaves a trail of sparkles, and bursts when it is there:
// only then the player sees what the guest pays.
#pragma once

#include "engine/stage/Object.h"

class PlayerController;

class MoveFoodCupCake final : public Component {
public:
    enum Treat : bool { food_candy, food_cupcake };  // a lollipop, a basket

    Ref<Object> _target;

    MoveFoodCupCake(Treat treat, int price) : treat_(treat), price_(price) {}

    // The guest's whole order is served, and pays at once. Later: seconds until the guest cheers.
    static void Send(Treat treat, Object& button, PlayerController& guest, float later = 0);

    void OnStart() override;

private:
    void LeaveSparkle();
    void Arrive();

    Treat treat_;
    int price_;
};
