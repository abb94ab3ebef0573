#include "store/DailyRewardManager.h"

#include "core/state/GameSetting.h"
#include "core/storage/TimeUtils.h"
#include "core/wallet/GameConstan.h"
#include "engine/store/Chance.h"
#include "store/ShopManager.h"
#include "ui/popups/Goods.h"

double DailyRewardManager::deltaTimeDailyReward() { return TimeUtils::OnGetTimeDailyRewardIAP().SecondsLeft(); }
double DailyRewardManager::deltaTimeRotationalSale() { return TimeUtils::OnGetTimeRotationalSaleIAP().SecondsLeft(); }

bool DailyRewardManager::HasDailyReward() { return deltaTimeDailyReward() <= 0 && ShopManager::totalWinLevel >= kWins; }

void DailyRewardManager::LookAtTheDay() {
    if (Deadline::Tonight("time_daily_reward_iap").BeginNextIfOver()) ShopManager::totalWinLevel = 0;
}

void DailyRewardManager::CountWin() {
    LookAtTheDay();
    if (TimeUtils::OnGetTimeDailyRewardIAP().IsDue()) ShopManager::totalWinLevel += 1;
}

bool DailyRewardManager::HasRotationalSale() {
    return deltaTimeRotationalSale() <= 0 && GameConstan::Knows(Booster::DoubleCoins);
}

ModelReward DailyRewardManager::GiftFor(int roll) {
    static constexpr const DrawnReward& table = GameSetting.rewardDailyRewardIAP;
    ModelReward gift;
    const auto drawn = Chance::Taken(kGoods, roll, [](const ShownGood& one) { return table.upTo[one.good]; });
    if (drawn == kGoods.end()) return gift;
    const bool isKnown = !drawn->good.booster || GameConstan::Has(*drawn->good.booster);
    const Good good = isKnown ? drawn->good : &ModelReward::coin;
    gift[good] = table[good];
    return gift;
}
