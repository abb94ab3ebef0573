// Stands in for whoever shows videos: three seconds of a bar that fills, and a cross to break them off.
#pragma once

#include "ads/RewardedVideos.h"

class PretendVideos final : public RewardedVideos {
public:
    bool IsReady() const override { return !screen_; }
    void Show(Answer<bool> isWatched) override;

private:
    Ref<Object> screen_;
};
