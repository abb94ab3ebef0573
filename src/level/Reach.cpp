#include "level/Reach.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"
#include "level/ShiftNews.h"
#include "store/BoosterPacks.h"
#include "store/IAPControler.h"

namespace {
int ToCome() {
    return GameSetting.LevelTimer() ? GameSetting.TIME_LEVEL : GameSetting.CUS_NUM - GameManage::num_customer;
}
int Help() { return GameSetting.LevelTimer() ? Reach::kMoreSeconds : Reach::kMoreCustomers; }

// What the player's boosters are worth against the clock: groceries serve at once all who wait.
int SecondsInStock() {
    constexpr int kGroceries = 20;
    const auto seconds = [](Booster booster, int each) {
        return GameConstan::Knows(booster) ? each * GameConstan::GetBooster(booster) : 0;
    };
    if (!GameSetting.LevelTimer()) return 0;
    return seconds(Booster::Groceries, kGroceries) + seconds(Booster::HappyHour, GameSetting.timeStopBoost);
}

// What the player has earned, with all that is still on its way: tips, cheers, and guests who are about to thank.
int Earned() {
    int coins = GameSetting.Current_Coins, served = GameSetting.Current_Cus;
    for (const PlayerController* guest : GameManage::instance->GetPlayer()) {
        if (!guest->IsAboutToThank()) continue;
        coins += guest->bonus;
        ++served;
    }
    ShiftNews::Owed(coins);
    return GameSetting.LevelCoin() ? coins : served;
}

float Part(int some, int whole) { return static_cast<float>(some) / static_cast<float>(std::max(whole, 1)); }

// The part of the goal that the player has in the end if everything goes well from now on. One evening of twenty brings
// half as much again at its end as on average, with slow players and quick ones. A Golden Till doubles neither tips nor
// cheers.
float AtBest(int earned, int help, bool withTill) {
    constexpr float kGoodEnd = 1.5f, kTill = 1.8f;
    const float reached = Part(earned, GameSetting.STAR1);
    const float average = reached + Part(ToCome(), GameSetting.planned);  // of an evening that goes on as planned
    return reached + kGoodEnd * (withTill ? kTill : 1) * average * Part(ToCome() + help, GameSetting.planned);
}

// The bar above the kitchen asks in every frame: what is on its way is only added up when it matters.
bool CanWin(int help, bool withTill) {
    return AtBest(GameManage::Reached(), help, withTill) >= 1 || AtBest(Earned(), help, withTill) >= 1;
}

bool CanSwitchTillOn(int gemsSpent) {
    constexpr Booster kTill = Booster::DoubleCoins;
    if (!GameSetting.LevelCoin() || GameSetting.atWork[kTill] || !GameConstan::Knows(kTill)) return false;
    return GameConstan::GetBooster(kTill) > 0 || IAPControler::CanHave(gemsSpent + BoosterPack::Price(kTill));
}
}  // namespace

Reach::Hope Reach::Left(int gemsSpent, bool hasHelp) {
    const int help = (hasHelp ? Help() : 0) + SecondsInStock();
    if (const auto spare = MayLeave()) return *spare + help >= 0 ? Hope::Help : Hope::None;
    if (CanWin(help, false)) return Hope::Help;
    return CanSwitchTillOn(gemsSpent) && CanWin(help, true) ? Hope::HelpAndTill : Hope::None;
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
