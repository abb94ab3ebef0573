#include "level/Reach.h"

#include <algorithm>
#include <initializer_list>
#include <utility>

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"
#include "store/BoosterPacks.h"
#include "store/IAPControler.h"

namespace {
bool CanSwitchTillOn(int gemsSpent) {
    using enum Booster;
    if (!GameSetting.LevelCoin() || GameSetting.atWork[DoubleCoins] || !GameConstan::Knows(DoubleCoins)) return false;
    return GameConstan::GetBooster(DoubleCoins) > 0 ||
           IAPControler::CanHave(gemsSpent + BoosterPack::Price(DoubleCoins));
}

// Of all that would have helped, the first that the player has. Has the player none of them: the first.
std::optional<Booster> FirstAtHand(std::initializer_list<std::pair<Booster, bool>> helps) {
    std::optional<Booster> first;
    for (const auto& [booster, doesHelp] : helps) {
        if (!doesHelp) continue;
        if (GameConstan::GetBooster(booster) > 0) return booster;
        if (!first) first = booster;
    }
    return first;
}
}  // namespace

bool Reach::CallsForTill(int gemsSpent) {
    return GameSetting.TimesToHelp() > 1 && GameSetting.TimesToHelp(kTill) <= 1 && CanSwitchTillOn(gemsSpent);
}

std::optional<Booster> Reach::Lacked() {
    using enum Booster;
    const auto& broken = GameSetting.typeError;

    // No booster keeps a dish out of the bin.
    if (broken == LevelRun::NoTrash) return {};

    // Burnt food has a booster of its own.
    if (broken == LevelRun::NoBurn) return GameConstan::Knows(NoBurning) ? std::optional(NoBurning) : std::nullopt;

    const bool hasLostGuest = broken == LevelRun::NoCusLeave;  // where nobody may leave. Coins would have kept no guest
    const bool wouldTillHelp =
        !hasLostGuest && GameSetting.LevelCoin() && GameConstan::Knows(DoubleCoins) && !GameSetting.atWork[DoubleCoins];

    // Far from the goal one more guest is no help. Only a Golden Till may be, if it would have earned enough.
    if (!hasLostGuest && !GameSetting.IsNearMiss()) {
        const float withTill = kTill * static_cast<float>(GameSetting.Reached());
        const bool isEnough = withTill >= static_cast<float>(GameSetting.STAR1);
        return wouldTillHelp && isEnough ? std::optional(DoubleCoins) : std::nullopt;
    }

    // Against the clock, time helps first. Otherwise whatever keeps hungry guests from leaving does.
    const bool isTimed = GameSetting.LevelTimer();
    const bool haveLeftHungry = hasLostGuest || GameSetting.cus_out_hungry > 0;
    return FirstAtHand({{HappyHour, isTimed && GameConstan::Has(HappyHour)},
                        {Lollipop, !isTimed && haveLeftHungry && GameConstan::Has(Lollipop)},
                        {DoubleCoins, wouldTillHelp},
                        {HappyHour, haveLeftHungry && GameConstan::Has(HappyHour)}});
}

bool Reach::IsEverybodyServed() {
    if (GameSetting.LevelTimer() || GameSetting.GuestsToCome() > 0) return false;
    return std::ranges::none_of(GameManage::instance->door.Guests(), [](const Ref<PlayerController>& customer) {
        return customer && customer->IsToBeServed();
    });
}
