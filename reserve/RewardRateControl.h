// Coins as a thank-you for a rating. No window opens it: stores remove games that pay for ratings.
#pragma once

#include "core/screen/SceneHandle.h"
#include "ui/popups/Popup.h"

class RewardRateControl final : public Popup {
public:
    static constexpr int kCoins = 1000;

    static void showRewardDelay() { SceneHandle::Open("Prefab/RewardRate"); }
    void ButtonOk() { Close(); }

    void OnCreate() override;

private:
    void WhenClosing() override;
};
using RewardRating = RewardRateControl;
