/*
 * Checks and cleans what is to be paid or given, then sends it through Change, the one place that
 * writes the stored counts. Pay and Use test the stock first and leave it untouched when they
 * return false. Set works out the difference to the present number and goes the same way, so
 * listeners hear of it like any other change.
 */
#include "core/wallet/Purse.h"

#include <algorithm>

#include "core/screen/Lacks.h"
#include "core/storage/PlayerProgress.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/EndlessHearts.h"
#include "core/wallet/GameConstan.h"

namespace {
// A broken number in a mail or the game database neither gives nor takes.
int Valid(int number) { return std::max(number, 0); }
}  // namespace

bool Purse::Pay(const Price& price, const Reason& why) {
    // Negative prices become 0 here: a price of -5 coins takes nothing and can't add 5.
    const Price due{Valid(price.coin), Valid(price.whisk), Valid(price.tickets), Valid(price.stars)};
    // Too few stars fail without a call to PlayerLacks, unlike the other goods.
    if (PlayerProgress::stars < due.stars) return false;
    if (PlayerProgress::tickets < due.tickets) {
        PlayerLacks(Lacks::Tickets);
        return false;
    }
    // When coins and gems are both short, the player hears about the coins.
    const bool isShortOfCoins = PlayerProgress::coins < due.coin;
    if (isShortOfCoins || PlayerProgress::gems < due.whisk) {
        const bool isCutOff = price.asksForNetwork && SkeletonIRVExample::IsStoreCutOff();
        PlayerLacks(isShortOfCoins ? Lacks::Coins : isCutOff ? Lacks::Network : Lacks::Gems);
        return false;
    }
    // All checks are done before this single change, so a price in several goods is paid whole or
    // not at all.
    Change({.coin = -due.coin, .whisk = -due.whisk, .tickets = -due.tickets, .stars = -due.stars}, why);
    return true;
}

void Purse::Give(const ModelReward& reward, const Reason& why, bool isThere) {
    // The stars of the reward are left out on purpose, so Change gets none to add.
    ModelReward given{.coin = Valid(reward.coin),
                      .whisk = Valid(reward.whisk),
                      .infiniteHeart = Valid(reward.infiniteHeart),
                      .tickets = Valid(reward.tickets),
                      .hearts = Valid(reward.hearts)};
    for (const BoosterRow& row : Boosters) given.boosters[row.id] = Valid(reward.boosters[row.id]);
    Change(given, why, isThere);
}

bool Purse::Use(Booster booster) {
    if (GameConstan::GetBooster(booster) < 1) return false;
    Change({.boosters = {{booster, -1}}}, Why::BoosterUsed);
    return true;
}

// Only hearts are kept within limits here. The other counts take the change as it is, so a caller
// that spends must check the stock first.
void Purse::Change(const ModelReward& change, const Reason& why, bool isThere) {
    PlayerProgress::coins += change.coin;
    PlayerProgress::gems += change.whisk;
    PlayerProgress::tickets += change.tickets;
    PlayerProgress::stars += change.stars;
    for (const BoosterRow& row : Boosters) PreferenceKeys::Add(row.stock, change.boosters[row.id]);
    // With 4 of 5 hearts, a gift of 5 ends at 5. A change of 0 must skip this, or it would cut a
    // count above the maximum.
    if (change.hearts != 0)
        PlayerProgress::hearts = std::clamp(GameConstan::GetHeart() + change.hearts, 0, GameConstan::maxHeart());
    if (change.infiniteHeart > 0) EndlessHearts::OnAddSeconds(change.infiniteHeart);
    // Listeners get the change as it was asked for, after the counts are written; isShown follows,
    // so that displays read the new numbers.
    changed(change, why);
    if (isThere) isShown();
}

void Purse::Set(Good good, int number) {
    ModelReward has{.coin = PlayerProgress::coins,
                    .whisk = PlayerProgress::gems,
                    .tickets = PlayerProgress::tickets,
                    .hearts = GameConstan::GetHeart(),
                    .stars = PlayerProgress::stars};
    for (const BoosterRow& row : Boosters) has.boosters[row.id] = GameConstan::GetBooster(row.id);
    ModelReward change;
    // With 120 coins, setting 100 makes a change of -20; the other goods stay at 0.
    change[good] = number - has[good];
    Change(change, Why::Makers);
}
