#include "store/DailyRewardManager.h"

#include "core/storage/PreferenceKeys.h"
#include "core/storage/TimeUtils.h"
#include "core/wallet/GameConstan.h"
#include "engine/store/Chance.h"
#include "engine/store/Preferences.h"
#include "numbers/DataManager.h"
#include "ui/popups/Goods.h"

namespace {
constexpr const char* kWinsKey = "total_win_level_daily_rewad";
}  // namespace

int DailyRewardManager::Wins() { return PreferenceKeys::Number(kWinsKey); }
void DailyRewardManager::SetWins(int wins) { Preferences::SetInt(kWinsKey, wins); }

double DailyRewardManager::deltaTimeDailyReward() { return TimeUtils::OnGetTimeDailyRewardIAP().SecondsLeft(); }
double DailyRewardManager::deltaTimeRotationalSale() { return TimeUtils::OnGetTimeRotationalSaleIAP().SecondsLeft(); }

bool DailyRewardManager::HasDailyReward() { return deltaTimeDailyReward() <= 0 && Wins() >= kWins; }

bool DailyRewardManager::HasRotationalSale() {
    return deltaTimeRotationalSale() <= 0 && GameConstan::Knows(Booster::DoubleCoins);
}

ModelReward DailyRewardManager::GiftFor(int roll) {
    static constexpr const DrawnReward& table = DataManager::rewardDailyRewardIAP;
    ModelReward gift;
    const auto drawn = Chance::Taken(kGoods, roll, [](const ShownGood& one) { return table.upTo[one.good]; });
    if (drawn == kGoods.end()) return gift;
    const bool isKnown = !drawn->good.booster || GameConstan::Has(*drawn->good.booster);
    const Good good = isKnown ? drawn->good : &ModelReward::coin;
    gift[good] = table[good];
    return gift;
}
