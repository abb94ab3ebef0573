/*
 * Works out what an interrupted night has earned when the popup is enabled, and hands it over when
 * the player taps OK. The reward is kept between these two steps.
 */
#include "endless/RewardEndlessMap.h"

#include <algorithm>

#include "core/screen/Layer.h"
#include "core/streets/Streets.h"
#include "core/wallet/SupportEndless.h"
#include "endless/FinishEndless.h"
#include "ui/effects/Tie.h"
#include "ui/popups/UIManager.h"

RewardEndlessMap::RewardEndlessMap() {
    Tie(object["panelObject/btnOK"], [this] { ClickBtnOke(); });
}

void RewardEndlessMap::OnEnable() {
    Popup::OnEnable();
    const int stored = SupportEndless::KEY_INDEX_RESTAURANT;
    // A stored index without a restaurant falls back to 0. The choice comes first because the
    // picture below reads chosen.
    SupportEndless::Choose(SupportEndless::At(stored) ? stored : 0);
    const int stage = std::min<int>(SupportEndless::KEY_LEVEL_ENDLESS, SupportEndless::kLastStage);
    reward = SupportEndless::Reward(stage, SupportEndless::COIN_EARN_ENDLESS);
    House->Show(Street::Of(*SupportEndless::At(SupportEndless::chosen->indexRestaurant)).House());
    txtReward->Show(FinishEndless::StageLine(stage));
}

void RewardEndlessMap::ClickBtnOke() {
    // Without a stored stage there is nothing to pay, so the tap does nothing.
    if (!SupportEndless::KEY_LEVEL_ENDLESS.IsThere()) return;
    SupportEndless::NotePaid();
    UIManager::Instance().CreateGiftBoxAutoDestroy(object, reward, Why::Night, Layer::OverPopup, [this] { Close(); });
}
