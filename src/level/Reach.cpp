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
    const auto ifSo = [](bool isSo, Booster one) { return isSo ? std::optional(one) : std::nullopt; };
    if (GameSetting.typeError == LevelRun::NoTrash) return {};
    if (GameSetting.typeError == LevelRun::NoBurn) return ifSo(GameConstan::Knows(NoBurning), NoBurning);
    const bool lacksTill =
        GameSetting.LevelCoin() && GameConstan::Knows(DoubleCoins) && !GameSetting.atWork[DoubleCoins];
    const bool areCoinsMissing = GameSetting.typeError != LevelRun::NoCusLeave;  // coins keep no guest from leaving
    if (areCoinsMissing && !GameSetting.IsNearMiss())                            // one more guest is no help
        return ifSo(
            lacksTill && kTill * static_cast<float>(GameSetting.Reached()) >= static_cast<float>(GameSetting.STAR1),
            DoubleCoins);
    const bool isTimed = GameSetting.LevelTimer(), areHungry = !areCoinsMissing || GameSetting.cus_out_hungry > 0;
    return FirstAtHand({{HappyHour, isTimed && GameConstan::Has(HappyHour)},
                        {Lollipop, !isTimed && areHungry && GameConstan::Has(Lollipop)},
                        {DoubleCoins, areCoinsMissing && lacksTill},
                        {HappyHour, areHungry && GameConstan::Has(HappyHour)}});
}

bool Reach::IsEverybodyServed() {
    if (GameSetting.LevelTimer() || GameSetting.GuestsToCome() > 0) return false;
    return std::ranges::none_of(GameManage::instance->door.Guests(), [](const Ref<PlayerController>& customer) {
        return customer && customer->IsToBeServed();
    });
}
