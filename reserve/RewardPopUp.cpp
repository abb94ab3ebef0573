/*
 * Shows one reward at a time and pays it when the player collects it. Open queues a reward behind
 * the one on show, ClosedPopup pays the front one, and WhenClosed opens the window anew for the
 * rest.
 */
#include "reserve/RewardPopUp.h"

#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/wallet/Purse.h"
#include "engine/store/Preferences.h"

namespace {
void Pay(const RewardPopUp::Reward& reward) {
    if (!reward.flag.empty()) {
        // A reward whose flag is already stored ends here: no payment and no callback.
        if (Preferences::HasKey(reward.flag)) return;
        Preferences::SetInt(reward.flag, 1);
    }
    const int number = reward.numberReward;
    Purse::Give({.coin = reward.isCoin ? number : 0, .whisk = reward.isCoin ? 0 : number}, Why::Login);
    if (reward.callBackReward) reward.callBackReward();
}
}  // namespace

void RewardPopUp::Open(Reward reward) {
    if (!instance) {
        Object* popup = SceneHandle::Open("Prefab/Reward");
        if (!popup) return;
        instance = popup->Get<RewardPopUp>();
        instance->object.drawOrder = Layer::Anywhere;
        instance->Show(reward.isCoin ? "coin" : "gem", reward.numberReward);
    }
    instance->rewards_.push_back(std::move(reward));
}

void RewardPopUp::ClosedPopup() {
    // A second tap during the closing would otherwise pay the front reward again.
    if (IsClosing() || rewards_.empty()) return;
    Close();
    Pay(rewards_.front());
    SoundManager::Sound_CollectGem();
}

void RewardPopUp::WhenClosed() {
    // The queue is moved out first, since it belongs to the window that is destroyed next.
    std::deque<Reward> waiting = std::move(rewards_);
    object.Destroy();
    if (!waiting.empty()) waiting.pop_front();
    for (Reward& next : waiting) Open(std::move(next));
}
