/*
 * Decides from the state of the running level whether a booster is worth using now. TimeFor first
 * rules out a booster that can't be used, then weighs the patience of the waiting guests and, for
 * some boosters, the progress towards the goal.
 */
#include "Rescue.h"

#include <algorithm>
#include <array>

#include "boosters/InPlayBoost.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"

namespace {
constexpr float kAboutToLeave = 0.85f;  // of a guest's patience
constexpr int kFullCounter = 4;

// How much of their patience those who wait have used up.
std::vector<float> WhoWaits() {
    std::vector<float> waiting;
    for (const Ref<PlayerController>& guest : GameManage::instance->door.Guests())
        if (guest && guest->Waits()) waiting.push_back(guest->waited / static_cast<float>(guest->TimeCus));
    return waiting;
}

bool IsHalfDone() {
    const int reached = GameSetting.LevelCoin() ? GameSetting.Current_Coins : GameSetting.Current_Cus;
    // Doubling avoids a rounded half: a goal of 7 needs 4, not 3.
    return 2 * reached >= GameSetting.STAR1;
}
}  // namespace

InPlayBoost* TimeFor(Booster booster) {
    InPlayBoost* help = InPlayBoost::buttons[booster].Get();
    if (!help || !help->IsActive() || GameConstan::GetBooster(booster) == 0) return nullptr;
    const std::vector<float> waiting = WhoWaits();
    // One impatient guest is enough for the lollipop; any other booster needs four waiting guests
    // and half the goal.
    const bool isTime = booster == Booster::Lollipop
                            ? std::ranges::any_of(waiting, [](float waited) { return waited > kAboutToLeave; })
                            : std::ssize(waiting) >= kFullCounter && IsHalfDone();
    return isTime ? help : nullptr;
}
