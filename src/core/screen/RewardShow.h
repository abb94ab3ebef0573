// Keeps the back key waiting while a popup shows a present, such as a chest: the popup holds one of these meanwhile.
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
