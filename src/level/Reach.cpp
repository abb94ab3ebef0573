#include "level/Reach.h"

#include <algorithm>
#include <cmath>

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"
#include "store/BoosterPacks.h"
#include "store/IAPControler.h"

namespace {
int ToCome() {
    constexpr int kLastMoment = 3;  // seconds, in which nobody is served any more
    if (!GameSetting.LevelTimer()) return GameSetting.GuestsToLeave();
    const int left = GameSetting.TIME_LEVEL + static_cast<int>(std::ceil(GameSetting.happyHour));  // it stops the clock
    return left > kLastMoment ? left : 0;
}

bool CanSwitchTillOn(int gemsSpent) {
    using enum Booster;
    if (!GameSetting.LevelCoin() || GameSetting.atWork[DoubleCoins] || !GameConstan::Knows(DoubleCoins)) return false;
    return GameConstan::GetBooster(DoubleCoins) > 0 ||
           IAPControler::CanHave(gemsSpent + BoosterPack::Price(DoubleCoins));
}
}  // namespace

int Reach::Help() { return GameSetting.LevelTimer() ? kMoreSeconds : kMoreCustomers; }

std::optional<int> Reach::TimesToHelp(float luck) {
    const auto missing = static_cast<float>(GameSetting.STAR1 - Verdict::Reached());
    const bool isOpen = !MayLeave() && 2 * ToCome() > GameSetting.planned;  // nobody can tell yet
    if (missing <= 0 || isOpen) return 0;
    // What each guest or second brings. Where served guests are counted, everybody is one.
    const auto gone = static_cast<float>(std::max(GameSetting.planned - ToCome(), 1));
    const float each = MayLeave() ? 1 : luck * static_cast<float>(Verdict::Reached()) / gone;
    if (each <= 0) return {};
    const float lacking = missing / each - static_cast<float>(ToCome());
    return std::max(static_cast<int>(std::ceil(lacking / static_cast<float>(Help()))), 0);
}

bool Reach::CallsForTill(int gemsSpent) {
    return TimesToHelp(kUsual) > 1 && TimesToHelp(kUsual * kTill) <= 1 && CanSwitchTillOn(gemsSpent);
}

std::optional<Booster> Reach::Lacked() {
    using enum Booster;
    const auto ifSo = [](bool isSo, Booster one) { return isSo ? std::optional(one) : std::nullopt; };
    if (GameSetting.typeError == LevelRun::NoTrash) return {};
    if (GameSetting.typeError == LevelRun::NoBurn) return ifSo(GameConstan::Knows(NoBurning), NoBurning);
    const bool lacksTill =
        GameSetting.LevelCoin() && GameConstan::Knows(DoubleCoins) && !GameSetting.atWork[DoubleCoins];
    const bool areCoinsMissing = GameSetting.typeError != LevelRun::NoCusLeave;  // coins keep no guest from leaving
    if (areCoinsMissing && !Verdict::IsPassLevel() && !Verdict::IsNearMiss())    // one more guest is no help
        return ifSo(
            lacksTill && kTill * static_cast<float>(Verdict::Reached()) >= static_cast<float>(GameSetting.STAR1),
            DoubleCoins);
    if (GameSetting.LevelTimer()) return ifSo(GameConstan::Has(HappyHour), HappyHour);
    if (areCoinsMissing && GameSetting.cus_out_hungry == 0) return ifSo(lacksTill, DoubleCoins);
    return ifSo(GameConstan::Has(Lollipop), Lollipop);
}

std::optional<int> Reach::MayLeave() {
    if (GameSetting.LevelCoin() || GameSetting.LevelTimer()) return {};
    return GameSetting.Current_Cus + GameSetting.GuestsToLeave() - GameSetting.STAR1;
}

bool Reach::IsEverybodyServed() {
    if (GameSetting.LevelTimer() || GameSetting.GuestsToCome() > 0) return false;
    return std::ranges::none_of(GameManage::instance->door.Guests(), [](const Ref<PlayerController>& customer) {
        return customer && customer->IsToBeServed();
    });
}
