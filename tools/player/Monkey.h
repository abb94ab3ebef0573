// A player who knows no screen and has no manners: taps all that listens, also twice in a frame and with two fingers,
// drags, presses back, turns away and moves the clock. The game has to bear it.
#pragma once

#include <functional>
#include <optional>
#include <string>

#include "engine/stage/Object.h"

class GameManage;
class Hand;

class Monkey {
public:
    explicit Monkey(Hand& hand) : hand_(hand) {}

    std::function<void(std::string_view)> beforeTap;

    void Play(float seconds);

    std::optional<std::string> WhatIsWrong();  // a fault that no log tells of

private:
    std::optional<Vec2> Somewhere() const;
    void Mischief();
    void Tell(std::string_view what) const;

    Hand& hand_;
    float wait_ = 0;
    Ref<GameManage> checked_;
};
