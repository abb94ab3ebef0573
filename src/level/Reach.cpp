#include "level/Reach.h"

#include "core/state/GameSetting.h"
#include "level/GameManage.h"

std::optional<int> Reach::MayLeave() {
    if (GameSetting.LevelCoin() || GameSetting.LevelTimer() || GameSetting.isEndlessLv) return {};
    return GameSetting.Current_Cus + GameSetting.CUS_NUM - GameManage::num_customer - GameSetting.STAR1;
}

bool Reach::AreTooFewLeft() { return MayLeave().value_or(0) < 0 && GameManage::num_customer < GameSetting.CUS_NUM; }

bool Reach::IsClose() {
    if (const auto spare = MayLeave()) return *spare + kMoreCustomers >= 0;
    return static_cast<float>(GameManage::Reached()) >= kClose * static_cast<float>(GameSetting.STAR1);
}
