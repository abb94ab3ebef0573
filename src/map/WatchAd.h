// The map's video for a gem: a few a day, with a little wait between them.
#pragma once

#include "engine/text/Text.h"
#include "events/gifts/SmallReward.h"

class WatchAd final : public Component {
public:
    Ref<Text> txtTimeVideo;  // the time until the next video; hidden with its frame when there is no wait

    void WatchVideo();

    void OnStart() override;

private:
    void RewardGemForVideo();
    void ShowWait();

    bool isWatching_ = false;
};

// Thanks for the video that pays a gem. The gem was given before.
class reward1Gem final : public SmallReward {
public:
    static void GiveGem();
    static void RewardAdContinues();  // pays the gem, and counts the day's videos

    void ClosedPopupRewardHeart();

    void OnStart() override { Show("gem", 1); }
};
