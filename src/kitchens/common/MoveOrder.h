// A served dish on its way to the wish in its customer's bubble. Its coins were counted before it took off, so it flies
// on while the game is paused, and they are shown as it lands.
#pragma once

#include "engine/stage/Object.h"
#include "engine/time/Task.h"

class Place;
struct Dish;

class MoveOrder final : public Component {
public:
    Ref<Object> _target;
    int price = 0;

    static void Send(const Dish& dish, int price, const Place& from, Object& target);

    void OnStart() override { Fly(); }
    void OnFrame() override;

private:
    Task Fly();
    void DropStar(Vec2 point);
    void Land();

    Vec2 lastStar_;
    std::size_t stars_ = 0;
};
