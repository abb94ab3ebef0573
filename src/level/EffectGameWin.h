// Lets a part of the winner's banner wobble like jelly once the banner has landed.
#pragma once

#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

class EffectGameWin final : public Component {
public:
    void OnStart() override { After(1.1f, &EffectGameWin::StartAnim); }

private:
    void StartAnim() {
        std::vector<Tween::Step> steps{{{1.4f, 0.75f}, 0.1f}};
        for (const Vec2 size :
             {Vec2{0.8f, 1.5f}, {1.4f, 0.8f}, {1, 1}, {0.9f, 1.2f}, {1, 1}, {1.1f, 0.9f}, {0.9f, 1.1f}, {1, 1}})
            steps.push_back({size, 0.2f});
        Tween::Scales(object, std::move(steps), Clock::Game);
    }
};
