// The hand of all who play here. A steady one taps where it was meant to; a hasty one lands beside that, and taps on
// and on, also while something opens, closes or loads.
#pragma once

#include <deque>
#include <string>

#include "engine/stage/Geometry.h"

class Hand {
public:
    bool isCalm = false;  // also a hasty hand is steady for a while

    explicit Hand(bool isHasty) : isHasty_(isHasty) {}
    ~Hand();
    Hand(const Hand&) = delete;
    Hand& operator=(const Hand&) = delete;

    Vec2 Aim(Vec2 meant);  // where the finger comes down
    void Tap(Vec2 at);
    bool PassTime(float seconds);  // it may tap on, or turn to something else. False: its owner looks elsewhere
    std::string LastTaps() const;
    bool HasJustAsked() const;  // for something, by a button: it may take a moment to come

private:
    void Note(Vec2 at);

    const bool isHasty_;
    int more_ = 0;  // taps that are still to come in the same place
    Vec2 where_;
    float wait_ = 0;  // until the next of these taps
    float away_ = 0;  // seconds that its owner still looks elsewhere
    double asked_ = -1000;
    std::deque<std::string> taps_;
};
