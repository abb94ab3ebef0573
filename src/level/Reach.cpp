#include "level/Reach.h"

#include <algorithm>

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
    const bool areCoinsMissing = GameSetting.typeError != LevelRun::NoCusLeave;      // coins keep no guest from leaving
    if (areCoinsMissing && !GameSetting.IsPassLevel() && !GameSetting.IsNearMiss())  // one more guest is no help
        return ifSo(
            lacksTill && kTill * static_cast<float>(GameSetting.Reached()) >= static_cast<float>(GameSetting.STAR1),
            DoubleCoins);
    if (GameSetting.LevelTimer()) return ifSo(GameConstan::Has(HappyHour), HappyHour);
    if (areCoinsMissing && GameSetting.cus_out_hungry == 0) return ifSo(lacksTill, DoubleCoins);
    return ifSo(GameConstan::Has(Lollipop), Lollipop);
}

bool Reach::IsEverybodyServed() {
    if (GameSetting.LevelTimer() || GameSetting.GuestsToCome() > 0) return false;
    return std::ranges::none_of(GameManage::instance->door.Guests(), [](const Ref<PlayerController>& customer) {
        return customer && customer->IsToBeServed();
    });
}
