#include "level/Reach.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"
#include "store/BoosterPacks.h"
#include "store/IAPControler.h"

namespace {
constexpr float kGoodEnd = 1.5f;  // one evening of twenty brings half as much again at its end as on average

int Help() { return GameSetting.LevelTimer() ? Reach::kMoreSeconds : Reach::kMoreCustomers; }
int ToCome() {
    return GameSetting.LevelTimer() ? GameSetting.TIME_LEVEL : GameSetting.CUS_NUM - GameManage::num_customer;
}

bool CanSwitchTillOn(int gemsSpent) {
    constexpr Booster kTill = Booster::DoubleCoins;
    if (!GameSetting.LevelCoin() || GameSetting.atWork[kTill] || !GameConstan::Knows(kTill)) return false;
    return GameConstan::GetBooster(kTill) > 0 || IAPControler::CanHave(gemsSpent + BoosterPack::Price(kTill));
}

// Whoever has let many guests leave hungry won't serve nearly all of those who are still to come.
bool AreTooFewServed() {
    constexpr int kEnough = 6;  // have come and gone: sooner nobody can say
    const int left = GameManage::num_customer;
    const int toCome = GameSetting.CUS_NUM - left + Reach::kMoreCustomers;
    const int missing = GameSetting.STAR1 - GameSetting.Current_Cus;
    return left >= kEnough &&
           kGoodEnd * static_cast<float>(GameSetting.Current_Cus * toCome) < static_cast<float>(missing * left);
}

// Not even with help can anybody win any more.
bool IsBeyondHelp() {
    if (const auto spare = Reach::MayLeave()) return *spare + Reach::kMoreCustomers < 0 || AreTooFewServed();
    constexpr int kPart = 4;  // who made less than this part of what was due by now won't make the rest with help
    const int gone = GameSetting.planned - ToCome();
    return ToCome() <= Help() && kPart * GameManage::Reached() * GameSetting.planned < GameSetting.STAR1 * gone;
}
}  // namespace

bool Reach::CallsForTill(int gemsSpent) {
    constexpr float kTill = 1.8f;  // it doubles neither tips nor cheers
    const auto reached = static_cast<float>(GameManage::Reached());
    const auto goal = static_cast<float>(GameSetting.STAR1);
    const float more = kGoodEnd * reached * static_cast<float>(Help()) / static_cast<float>(GameSetting.planned);
    return reached + more < goal && reached + kTill * more >= goal && CanSwitchTillOn(gemsSpent);
}

bool Reach::IsWorthOffering(int gems) { return gems <= 0 || (IAPControler::CanHave(gems) && !IsBeyondHelp()); }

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
