/*
 * Works out a booster's price with any running sale, and trades gems for boosters under one shared
 * reason.
 */
#include "store/BoosterPacks.h"

#include "core/state/GameSetting.h"
#include "core/wallet/Purse.h"
#include "store/DailyRewardManager.h"

int BoosterPack::Price(Booster booster) {
    const auto price = static_cast<float>(GameSetting.PriceBoostX3[booster]);
    const float off = DailyRewardManager::OnSale() == booster ? static_cast<float>(GameSetting.percentSaleBoost) : 0;
    // At a price of 30 and 25 percent off, 30 + 30 * -0.25 is 22.5, which the cast cuts to 22.
    return static_cast<int>(price + price * (off / -100));
}

bool BoosterPack::Sell(Booster booster, int gems, BUY_LOCATION where, int units) {
    const Reason sale(Why::MoreBoosters, About(booster).gemBook, where);
    // A price of 0 must not hand out boosters for nothing.
    if (gems <= 0 || !Purse::Pay(gems, sale)) return false;
    Purse::Give({.boosters = {{booster, units}}}, sale);
    return true;
}
