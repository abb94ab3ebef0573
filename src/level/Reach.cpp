#include "level/Reach.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"

namespace {
constexpr float kClose = 0.7f;  // of a goal

int size = 1;  // how many guests or seconds the evening has

int Left() {
    return GameSetting.LevelTimer() ? GameSetting.TIME_LEVEL : GameSetting.CUS_NUM - GameManage::num_customer;
}

// The part of the goal that so many guests or seconds can still bring. The last guests pay more than the first, and
// come closer together.
float AtMostFrom(int guestsOrSeconds) {
    constexpr float kAtBest = 1.5f;
    return kAtBest * static_cast<float>(guestsOrSeconds) / static_cast<float>(size);
}

int Help() { return GameSetting.LevelTimer() ? Reach::kMoreSeconds : Reach::kMoreCustomers; }

float PartReached() {
    return static_cast<float>(GameManage::Reached()) / static_cast<float>(std::max(GameSetting.STAR1, 1));
}
}  // namespace

void Reach::Begin() { size = std::max(Left(), 1); }

std::optional<int> Reach::MayLeave() {
    if (GameSetting.LevelCoin() || GameSetting.LevelTimer() || GameSetting.isEndlessLv) return {};
    return GameSetting.Current_Cus + GameSetting.CUS_NUM - GameManage::num_customer - GameSetting.STAR1;
}

bool Reach::AreTooFewLeft() { return MayLeave().value_or(0) < 0 && GameManage::num_customer < GameSetting.CUS_NUM; }

bool Reach::IsClose() {
    if (const auto spare = MayLeave()) return *spare + kMoreCustomers >= 0;
    const float atOwnPace = PartReached() * static_cast<float>(Help()) / static_cast<float>(size);
    return PartReached() >= std::max(kClose, 1 - atOwnPace);
}

bool Reach::IsEverybodyServed() {
    const GameManage& level = *GameManage::instance;
    if (GameSetting.LevelTimer() || level.CountCus < GameSetting.CUS_NUM) return false;
    return std::ranges::none_of(
        level._List_Player, [](const Ref<PlayerController>& customer) { return customer && customer->IsToBeServed(); });
}

bool Reach::IsHopeless() {
    if (MayLeave()) return !IsClose();
    return PartReached() + AtMostFrom(Left() + Help()) < 1;
}
