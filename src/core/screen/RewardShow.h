// A popup that shows a present, such as a chest, holds one of these meanwhile: the back key waits until the last one is
// gone.
#pragma once

#include "core/screen/GameSupportUI.h"

class RewardShow {
public:
    RewardShow() { Count(1); }
    ~RewardShow() { Count(-1); }
    RewardShow(const RewardShow&) = delete;
    RewardShow& operator=(const RewardShow&) = delete;

    static bool IsOn() { return running_ > 0; }

private:
    static void Count(int more) { GameSupportUI::playingEffectIAP = (running_ += more) > 0; }
    static inline int running_ = 0;
};
