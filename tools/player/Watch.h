// Watches the game after each frame, and reports what a player would notice and no log tells. Any run can have a Watch.
#pragma once

#include <set>

#include "Accounts.h"
#include "Hand.h"
#include "Posture.h"
#include "Windows.h"

class Watch {
public:
    // moment: where and when, and what the hand did before it.
    using Tell = std::function<void(const std::string& what, const std::string& moment)>;

    Watch(const Hand& hand, Tell tell);
    Watch(const Watch&) = delete;
    Watch& operator=(const Watch&) = delete;

    void AfterTaps();  // after the taps of a frame, before time goes on: what happens now, a finger has done
    void AfterFrame();

private:
    const Hand& hand_;
    Tell tell_;
    Complain complain_;
    Posture posture_;
    Windows windows_;
    Accounts accounts_;
    std::set<std::string> told_;
};
