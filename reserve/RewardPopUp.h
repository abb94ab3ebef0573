// A few coins or gems, which are the player's once collected. A second reward waits for the first.
#pragma once

#include <deque>
#include <functional>
#include <string>

#include "events/gifts/SmallReward.h"

class RewardPopUp final : public SmallReward {
public:
    struct Reward {
        int numberReward = 0;
        bool isCoin = false;
        std::string flag = {};                      // stored with the payment: who has it isn't paid again
        std::function<void()> callBackReward = {};  // after the payment
    };

    static void Open(Reward reward);

    void ClosedPopup();  // collects

private:
    void WhenClosed() override;

    static inline Ref<RewardPopUp> instance;
    std::deque<Reward> rewards_;  // the first one is shown
};
