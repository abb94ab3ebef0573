#include "Rescue.h"

#include <algorithm>
#include <array>

#include "boosters/BoostStopTime.h"
#include "core/state/GameSetting.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"
#include "store/BoosterPacks.h"

namespace {
constexpr float kAboutToLeave = 0.85f;  // of a guest's patience
constexpr int kFullCounter = 4;

// How much of their patience those who wait have used up.
std::vector<float> WhoWaits() {
    std::vector<float> waiting;
    for (const Ref<PlayerController>& guest : GameManage::instance->_List_Player)
        if (guest && guest->Waits()) waiting.push_back(guest->waited / static_cast<float>(guest->TimeCus));
    return waiting;
}

bool IsHalfDone() {
    const int reached = GameSetting.LevelCoin() ? GameSetting.Current_Coins : GameSetting.Current_Cus;
    return 2 * reached >= GameSetting.STAR1;
}
}  // namespace

InPlayBoost* TimeFor(KindBoost kind) {
    const std::array<InPlayBoost*, 3> all{BoostStopTime::instance.Get(), DragButtonCupcake::instance.Get(),
                                          BoostServeFast::instance.Get()};
    const auto found =
        std::ranges::find_if(all, [kind](const InPlayBoost* one) { return one && one->pack.kind == kind; });
    if (found == all.end() || !(*found)->IsActive() || (*found)->pack.stock() == 0) return nullptr;
    const std::vector<float> waiting = WhoWaits();
    const bool isTime = kind == KindBoost::BoostCake
                            ? std::ranges::any_of(waiting, [](float waited) { return waited > kAboutToLeave; })
                            : std::ssize(waiting) >= kFullCounter && IsHalfDone();
    return isTime ? *found : nullptr;
}
