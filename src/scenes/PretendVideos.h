// Stands in for a service that shows films, for a reward or as advertising: three seconds of a bar that fills, and a
// cross to break them off.
#pragma once

#include "ads/AdsController.h"
#include "ads/RewardedVideos.h"

class PretendVideos final : public RewardedVideos, public AdsController {
public:
    bool IsReady() const override { return !screen_; }
    void Show(Answer<bool> isWatched) override;

private:
    Ref<Object> screen_;
};
