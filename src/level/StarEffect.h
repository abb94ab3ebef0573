// A tip, a combo's coins or a gem that flies in an arc to its counter. The counter hops when it arrives.
#pragma once

#include <string_view>

#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

class StarEffect final : public Component {
public:
    Ref<Object> _target;
    float time = 0.5f;
    float delay = 0;

    // Lets so many coins fly, one after the other, from a point on the canvas to the bar of coins, behind the guests
    // and their orders.
    static void FlyCoins(Vec2 from, int number);
    // Lets a single thing fly that was won, other than coins, above everything that lies on this sky.
    static Object& Send(Object& sky, std::string_view picture, const Rect& size, Vec2 from, Object& target,
                        float delay);

    // Flies a thing up first and then aside, past the neighbours' orders, and below the signs of the bar. If its goal
    // lies lower, the thing is tossed: aside first, then down.
    static Tween FlyOverHeads(Object& thing, Vec2 to, float seconds);

    void OnStart() override;

private:
    void Fly();
    void scaleTopbar();
};
