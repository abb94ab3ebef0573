// Thanks for a video that pays a gem or a heart, whichever was promised, when it is closed.
#pragma once

#include "events/gifts/SmallReward.h"

class watchVideoForEarn final : public SmallReward {
public:
    static inline bool isHeartReward = false;  // the video that is being watched pays a heart, not a gem

    void ClosedPopup();

    void OnStart() override;

private:
    bool isHeart_ = false;
};
