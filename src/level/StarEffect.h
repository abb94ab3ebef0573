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

    // So many, one after the other, from a point on the canvas to the bar of coins, behind the guests and their orders.
    static void FlyCoins(Vec2 from, int number);
    // A single thing that was won, other than coins. It flies above everything that lies on this sky.
    static Object& Send(Object& sky, std::string_view picture, const Rect& size, Vec2 from, Object& target,
                        float delay);

    // The thing flies up first and then aside, past the neighbours' orders, and below what stands in the bar. To
    // what lies lower it is tossed: aside first, then down.
    static Tween FlyOverHeads(Object& thing, Vec2 to, float seconds);

    void OnStart() override;

private:
    void Fly();
    void scaleTopbar();
};
