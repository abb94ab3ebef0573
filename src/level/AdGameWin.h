// After a win: a video that doubles the evening's coins. Its button appears together with "Next".
#pragma once

#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"
#include "ui/popups/Parts.h"

class AdGameWin final : public Component {
public:
    AdGameWin();

    static inline Announcement<Object&> isOffered;  // the button that offers the video begins to pop up

    Ref<Object> btnReward2x = object["panelObject/btnReward2x"];
    Ref<Object> txt2x = object["panelObject/Total/txt2x"];

    void WatchVideo();

    void OnFrame() override;

private:
    void RewardForVideo();

    bool wasOffered_ = false;
    bool isWatching_ = false;
};
