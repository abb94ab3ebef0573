#pragma once

#include "events/gifts/RewardPopUp.h"

// Thanks for a video that pays a gem or a heart, whichever was promised, when it is closed.
class watchVideoForEarn final : public SmallReward {
public:
    void ClosedPopup();

    void OnStart() override;

private:
    bool isHeart_ = false;
};
