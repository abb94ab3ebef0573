// A popup that shows a present, such as a chest, holds one of these meanwhile: the back key waits until the last one is
// gone.
#pragma once

class RewardShow {
public:
    RewardShow() { ++playingEffectIAP; }
    ~RewardShow() { --playingEffectIAP; }
    RewardShow(const RewardShow&) = delete;
    RewardShow& operator=(const RewardShow&) = delete;

    static bool IsOn() { return playingEffectIAP > 0; }

private:
    static inline int playingEffectIAP = 0;
};
