#include "level/Reach.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"
#include "store/BoosterPacks.h"
#include "store/IAPControler.h"

namespace {
// How much more than the others a lucky evening's last guests bring. Guests whom the player buys order more than usual.
constexpr float kGoodEnd = 1.5f;
constexpr float kHungry = 1.8f;

int Help() { return GameSetting.LevelTimer() ? Reach::kMoreSeconds : Reach::kMoreCustomers; }
int ToCome() {
    return GameSetting.LevelTimer() ? GameSetting.TIME_LEVEL : GameSetting.CUS_NUM - GameManage::num_customer;
}

bool CanSwitchTillOn(int gemsSpent) {
    constexpr Booster kTill = Booster::DoubleCoins;
    if (!GameSetting.LevelCoin() || GameSetting.atWork[kTill] || !GameConstan::Knows(kTill)) return false;
    return GameConstan::GetBooster(kTill) > 0 || IAPControler::CanHave(gemsSpent + BoosterPack::Price(kTill));
}

// What the rest of the evening can bring with help, if the player goes on as until now, and has some luck.
float StillToReach() {
    const auto toCome = static_cast<float>(ToCome() + Help());
    const auto gone = static_cast<float>(std::max(GameSetting.planned - ToCome(), 1));
    const float good = GameSetting.LevelCoin() && !GameSetting.LevelTimer() ? kHungry : kGoodEnd;
    return good * static_cast<float>(GameManage::Reached()) * toCome / gone;
}

// Not even with help can the player win any more.
bool IsBeyondHelp(int gems) {
    constexpr int kEnough = 6;  // guests who have gone: after fewer nobody can tell
    const auto spare = Reach::MayLeave();
    if (spare && *spare + Reach::kMoreCustomers < 0) return true;
    if (spare ? GameManage::num_customer < kEnough : ToCome() > Help()) return false;
    return static_cast<float>(GameManage::Reached()) + StillToReach() < static_cast<float>(GameSetting.STAR1) &&
           !Reach::CallsForTill(gems);
}
}  // namespace

bool Reach::CallsForTill(int gemsSpent) {
    constexpr float kTill = 1.8f;  // not 2: tips and combos aren't doubled
    const auto missing = static_cast<float>(GameSetting.STAR1 - GameManage::Reached());
    return StillToReach() < missing && kTill * StillToReach() >= missing && CanSwitchTillOn(gemsSpent);
}

bool Reach::IsWorthOffering(int gems) {
    constexpr int kPart = 3;  // help is free and comes again: with this part of the goal a player can win in the end
    if (gems <= 0 && kPart * GameManage::Reached() >= GameSetting.STAR1) return true;
    return IAPControler::CanHave(gems) && !IsBeyondHelp(gems);
}

bool Reach::AreTooFewToCome() {
    if (const auto spare = MayLeave()) return *spare < 0;
    const int missing = GameSetting.STAR1 - GameManage::Reached();
    return ToCome() <= Help() && GameSetting.STAR1 * ToCome() < missing * GameSetting.planned;
}

std::optional<int> Reach::MayLeave() {
    if (GameSetting.LevelCoin() || GameSetting.LevelTimer() || GameSetting.isEndlessLv) return {};
    return GameSetting.Current_Cus + GameSetting.CUS_NUM - GameManage::num_customer - GameSetting.STAR1;
}

bool Reach::IsEverybodyServed() {
    const GameManage& level = *GameManage::instance;
    if (GameSetting.LevelTimer() || level.CountCus < GameSetting.CUS_NUM) return false;
    return std::ranges::none_of(
        level._List_Player, [](const Ref<PlayerController>& customer) { return customer && customer->IsToBeServed(); });
}
