/*
 * Sells a booster at the offer's own price, with two rules for which ones qualify, the stricter
 * built upon the looser.
 */
#include "reserve/BuyBoost.h"

#include "store/BoosterPacks.h"

bool BuyBoostShop::IsForSale(const BoosterPack& pack) const {
    return pack.kind == KindBoost::Boost1 || pack.kind == KindBoost::Boost2 || pack.kind == KindBoost::Boost3;
}

bool BuyBoostShop::Sell(const BoosterPack& pack) {
    // Comes first, so the popup also goes when nothing is sold.
    Close();
    return IsForSale(pack) && pack.Sell(cost, BUY_LOCATION::IAP_POPUP);
}

bool BuyBoost::IsForSale(const BoosterPack& pack) const { return pack.stock() == 0 && BuyBoostShop::IsForSale(pack); }
