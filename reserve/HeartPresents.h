// Hearts that are given just so.
#pragma once

#include "boosters/HeartGifts.h"

// One heart, given at each showing.
class UIRewardHeart final : public HeartGift {
public:
    UIRewardHeart() : HeartGift(1) {}
    void OnEnable() override;

protected:
    void WhenClosed() override { object.Hide(); }
};

// Three hearts, given when the player has seen them.
class PopupHeartFree final : public HeartGift {
public:
    PopupHeartFree() : HeartGift(3) {}

    static void AddHeartFree();  // opens it in a moment

protected:
    void WhenClosing() override;
};
