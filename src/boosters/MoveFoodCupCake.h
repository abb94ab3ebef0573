// A treat on its way from a booster's button to a guest. It leaves a trail of sparkles, and bursts when it is there.
#pragma once

#include "engine/stage/Object.h"

class MoveFoodCupCake final : public Component {
public:
    enum Treat : bool { food_candy, food_cupcake };  // a lollipop, a basket

    Ref<Object> _target;

    explicit MoveFoodCupCake(Treat treat) : treat_(treat) {}

    static void Send(Treat treat, Object& button, Object& guest);

    void OnStart() override;

private:
    void LeaveSparkle();
    void Arrive();

    Treat treat_;
};
