#include "core/wallet/Purse.h"

#include <algorithm>

#include "core/screen/Lacks.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameData.h"
#include "core/wallet/SupportEndless.h"

namespace {
using enum EVENT_NAME;

// The purchases that say at once that gems can't be had without a network. All others lead to the store, which says so
// itself.
constexpr EVENT_NAME kAsksForNetwork[] = {BUY_NSC, BUY_SPIN_AGAIN, UPGRADE_LOLLIPOP_TRUCK};

// A broken number in a mail or the game database neither gives nor takes.
template <class Sums>
Sums Sound(Sums sums) {
    for (int* number : {&sums.coin, &sums.whisk, &sums.tickets, &sums.stars}) *number = std::max(*number, 0);
    return sums;
}

Lacks WhatOpens(std::optional<EVENT_NAME> reason) {
    const bool asksForNetwork = reason && std::ranges::count(kAsksForNetwork, *reason);
    return asksForNetwork && SkeletonIRVExample::IsStoreCutOff() ? Lacks::Network : Lacks::Gems;
}
}  // namespace

bool Purse::Pay(const Price& price, const Reason& why) {
    const Price due = Sound(price);
    if (GameConstan::GetStar() < due.stars) return false;
    if (SupportEndless::GetTicketEndless() < due.tickets) {
        PlayerLacks(Lacks::Tickets);
        return false;
    }
    const bool isShortOfCoins = GameConstan::GetCoin() < due.coin;
    if (isShortOfCoins || GameConstan::GetGem() < due.whisk) {
        PlayerLacks(isShortOfCoins ? Lacks::Coins : WhatOpens(why.gems));
        return false;
    }
    if (due.coin > 0) GameConstan::AddCoin(-due.coin, true);
    if (due.whisk > 0) GameConstan::AddGem(-due.whisk, true);
    if (due.tickets > 0) SupportEndless::AddTicketEndless(-due.tickets);
    if (due.stars > 0) GameConstan::AddStar(-due.stars);
    changed({.coin = -due.coin, .whisk = -due.whisk, .tickets = -due.tickets, .stars = -due.stars}, why);
    return true;
}

void Purse::Give(const ModelReward& reward, const Reason& why, bool refresh) {
    const ModelReward given = Sound(reward);
    GameData::OnRewardByModelReward(given, refresh);
    changed(given, why);
}

bool Purse::Use(Booster booster) {
    if (GameConstan::GetBooster(booster) < 1) return false;
    GameConstan::AddBooster(booster, -1);
    changed({.boosters = {{booster, -1}}}, {});
    return true;
}
