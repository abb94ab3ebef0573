// The map's video for a gem: a few a day, with a little wait between them.
#pragma once

#include "engine/text/Text.h"
#include "events/gifts/SmallReward.h"

class WatchAd final : public Component {
public:
    Ref<Text> txtTimeVideo;  // shown, with its frame, while the player waits for the next video

    void WatchVideo();

    void OnStart() override;

private:
    void RewardGemForVideo();
    void ShowWait();

    bool isWatching_ = false;
};

// The thanks for the video that pays a gem. The gem is the player's already.
class reward1Gem final : public SmallReward {
public:
    static void GiveGem();
    static void RewardAdContinues();  // pays, and counts the day's videos

    void ClosedPopupRewardHeart();

    void OnStart() override { Show("gem", 1); }
};
