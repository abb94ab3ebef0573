// A served dish on its way to the customer: it hops off its place and flies in an arc to where it was wished for. What
// it brought is shown as it lands. Everything was settled before it set out, so it flies on while the game is paused.
#pragma once

#include "engine/stage/Object.h"
#include "engine/time/Task.h"

class MoveOrder final : public Component {
public:
    Ref<Object> _target;
    int price = 0;

    // food is the dish as it is seen in the kitchen.
    static void Send(std::span<const std::string> layers, int price, Object& food, Object& target);

    void OnStart() override { Fly(); }

private:
    Task Fly();
    void Land();
};
