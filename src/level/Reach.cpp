#include "level/Reach.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"
#include "store/BoosterPacks.h"
#include "store/IAPControler.h"

namespace {
constexpr float kGoodEnd = 1.5f;  // how much more than the others a lucky evening's last guests bring

int Help() { return GameSetting.LevelTimer() ? Reach::kMoreSeconds : Reach::kMoreCustomers; }
int ToCome() { return GameSetting.LevelTimer() ? GameSetting.TIME_LEVEL : GameSetting.GuestsToLeave(); }

bool CanSwitchTillOn(int gemsSpent) {
    constexpr Booster kTill = Booster::DoubleCoins;
    if (!GameSetting.LevelCoin() || GameSetting.atWork[kTill] || !GameConstan::Knows(kTill)) return false;
    return GameConstan::GetBooster(kTill) > 0 || IAPControler::CanHave(gemsSpent + BoosterPack::Price(kTill));
}

// What the rest of the evening can bring with help, if the player goes on as until now, and has some luck.
float StillToReach() {
    const auto toCome = static_cast<float>(ToCome() + Help());
    const auto gone = static_cast<float>(std::max(GameSetting.planned - ToCome(), 1));
    return kGoodEnd * static_cast<float>(Verdict::Reached()) * toCome / gone;
}

// Not even with help can the player win any more.
bool IsBeyondHelp(int gems) {
    if (const auto spare = Reach::MayLeave()) return *spare + Reach::kMoreCustomers < 0;
    if (ToCome() > Help()) return false;
    return static_cast<float>(Verdict::Reached()) + StillToReach() < static_cast<float>(GameSetting.STAR1) &&
           !Reach::CallsForTill(gems);
}
}  // namespace

bool Reach::CallsForTill(int gemsSpent) {
    constexpr float kTill = 1.8f;  // not 2: tips and combos aren't doubled
    const auto missing = static_cast<float>(GameSetting.STAR1 - Verdict::Reached());
    return StillToReach() < missing && kTill * StillToReach() >= missing && CanSwitchTillOn(gemsSpent);
}

bool Reach::CallsForMore() {
    constexpr float kLastMoment = 3;  // seconds
    if (Verdict::IsPassLevel()) return false;
    if (GameSetting.LevelTimer())
        return static_cast<float>(GameSetting.TIME_LEVEL) + GameSetting.happyHour <= kLastMoment;
    if (const auto spare = MayLeave()) return *spare < 0;
    const int missing = GameSetting.STAR1 - Verdict::Reached();
    return ToCome() <= Help() && GameSetting.STAR1 * ToCome() < missing * GameSetting.planned;
}

bool Reach::CanStillWin(int gems) {
    constexpr int kPart = 3;  // free help comes again and again: with this part of the goal a player can win in the end
    return (gems <= 0 && kPart * Verdict::Reached() >= GameSetting.STAR1) || !IsBeyondHelp(gems);
}

std::optional<int> Reach::MayLeave() {
    if (GameSetting.LevelCoin() || GameSetting.LevelTimer() || GameSetting.isEndlessLv) return {};
    return GameSetting.Current_Cus + GameSetting.GuestsToLeave() - GameSetting.STAR1;
}

bool Reach::IsEverybodyServed() {
    if (GameSetting.LevelTimer() || GameSetting.GuestsToCome() > 0) return false;
    return std::ranges::none_of(GameManage::instance->door.Guests(), [](const Ref<PlayerController>& customer) {
        return customer && customer->IsToBeServed();
    });
}
