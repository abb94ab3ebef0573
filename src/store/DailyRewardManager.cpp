#include "store/DailyRewardManager.h"

#include "core/storage/DataSyncUtils.h"
#include "core/storage/PreferenceKeys.h"
#include "core/storage/TimeUtils.h"
#include "core/wallet/GameData.h"
#include "engine/store/Preferences.h"
#include "numbers/DataManager.h"

namespace {
constexpr const char* kWinsKey = "total_win_level_daily_rewad";

constexpr struct Kind {
    int ModelReward::*amount;
    int ModelReward::*upTo;
    int leastLevel;
    std::string_view icon;
} kKinds[] = {
    {&ModelReward::coin, &ModelReward::coinPercent, 0, "interface/icons/coin"},
    {&ModelReward::whisk, &ModelReward::whiskPercent, 0, "interface/icons/gem"},
    {&ModelReward::boostIce, &ModelReward::boostIcePercent, 10, "interface/icons/happy-hour"},
    {&ModelReward::boostCake, &ModelReward::boostCakePercent, 8, "interface/icons/lollipop"},
    {&ModelReward::boostServe, &ModelReward::boostServePercent, 15, "interface/icons/groceries"},
    {&ModelReward::boostPan, &ModelReward::boostPanPercent, 12, "interface/icons/no-burn"},
    {&ModelReward::boostX2, &ModelReward::boostX2Percent, 6, "interface/icons/double-coins"},
    {&ModelReward::boostTime, &ModelReward::boostTimePercent, 19, "interface/icons/fast-cooking"},
};
}  // namespace

int DailyRewardManager::Wins() { return PreferenceKeys::Number(kWinsKey); }
void DailyRewardManager::SetWins(int wins) { DataSyncUtils::SetInt(kWinsKey, wins); }

double DailyRewardManager::deltaTimeDailyReward() { return TimeUtils::OnGetTimeDailyRewardIAP().SecondsLeft(); }
double DailyRewardManager::deltaTimeRotationalSale() { return TimeUtils::OnGetTimeRotationalSaleIAP().SecondsLeft(); }

bool DailyRewardManager::HasDailyReward() { return deltaTimeDailyReward() <= 0 && Wins() >= kWins; }

bool DailyRewardManager::HasRotationalSale() {
    return deltaTimeRotationalSale() <= 0 && Preferences::HasKey("TutorialLevel6");
}

DailyRewardManager::Gift DailyRewardManager::GiftFor(int roll) {
    const ModelReward& table = DataManager::rewardDailyRewardIAP;
    for (const Kind& drawn : kKinds) {
        if (roll > table.*drawn.upTo) continue;
        const Kind& kind = GameData::OnGetLevel() < drawn.leastLevel ? kKinds[0] : drawn;
        Gift gift{.icon = kind.icon, .amount = table.*kind.amount};
        gift.reward.*kind.amount = gift.amount;
        return gift;
    }
    return {};
}
