/*
 * Keeps two timers, one for the daily gift and one for the booster sale, and decides what each of
 * them brings. Wins are counted in ShopManager and start again from zero with a new day; the gift
 * needs both its timer and enough wins. A sale is stored as a booster's name, and whether it still
 * runs is read from the timer.
 */
#include "store/DailyRewardManager.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/storage/Stored.h"
#include "core/storage/TimeUtils.h"
#include "core/wallet/GameConstan.h"
#include "engine/store/Chance.h"
#include "numbers/Presents.h"
#include "store/ShopManager.h"
#include "ui/popups/Goods.h"

namespace {
// The booster of the last sale, by its name in Boosters.
Stored<std::string> onSale{"ITEM_SALE_BOOST", PreferenceKey::Stays};
const Deadline kEndOfDay{"time_daily_reward_iap", PreferenceKey::Travels, Deadline::Tonight};

bool IsNamed(Booster booster) { return About(booster).onSale == onSale.Get(); }
}  // namespace

double DailyRewardManager::deltaTimeDailyReward() { return TimeUtils::OnGetTimeDailyRewardIAP().SecondsLeft(); }
double DailyRewardManager::deltaTimeRotationalSale() { return TimeUtils::OnGetTimeRotationalSaleIAP().SecondsLeft(); }

bool DailyRewardManager::HasDailyReward() { return deltaTimeDailyReward() <= 0 && ShopManager::totalWinLevel >= kWins; }

void DailyRewardManager::BeginDayIfNew() {
    if (kEndOfDay.BeginNextIfOver()) ShopManager::totalWinLevel = 0;
}

void DailyRewardManager::CountWin() {
    // The day must turn before the win is counted, or the reset would wipe out the first win of a
    // new day.
    BeginDayIfNew();
    if (TimeUtils::OnGetTimeDailyRewardIAP().IsDue()) ShopManager::totalWinLevel += 1;
}

bool DailyRewardManager::HasRotationalSale() {
    return deltaTimeRotationalSale() <= 0 && GameConstan::Knows(Booster::DoubleCoins);
}

// Begins a sale of another booster than the last one, if the player knows another one.
void DailyRewardManager::BeginSale() {
    std::vector<Booster> known;
    for (const BoosterRow& row : Boosters)
        if (GameConstan::Knows(row.id)) known.push_back(row.id);
    // The last booster is dropped only if another remains: a player who knows just one gets it
    // again. With none known the old name stays, but the timer starts all the same.
    if (known.size() > 1) std::erase_if(known, IsNamed);
    if (!known.empty()) onSale = std::string(About(Chance::Pick(known)).onSale);
    TimeUtils::OnGetTimeRotationalSaleIAP().Begin();
}

std::optional<Booster> DailyRewardManager::OnSale() {
    const auto* booster = std::ranges::find_if(Boosters, IsNamed, &BoosterRow::id);
    // The name outlives its sale, since BeginSale needs it to pick another one, so the timer has
    // to be asked too.
    if (booster == std::end(Boosters) || deltaTimeRotationalSale() <= 0) return {};
    return booster->id;
}

ModelReward DailyRewardManager::GiftFor(int roll) {
    static constexpr const DrawnReward& table = GameSetting.rewardDailyRewardIAP;
    ModelReward gift;
    const auto drawn = Chance::Taken(kGoods, roll, [](const ShownGood& one) { return table.upTo[one.good]; });
    // A roll that no good takes gives an empty gift.
    if (drawn == kGoods.end()) return gift;
    const bool isKnown = !drawn->good.booster || GameConstan::Has(*drawn->good.booster);
    // The amount is looked up after the swap, so a replaced booster brings the table's number of
    // coins, not its own number.
    const Good good = isKnown ? drawn->good : &ModelReward::coin;
    gift[good] = table[good];
    return Presents::Grown(gift);
}
