/*
 * Sells a booster only while its offer stands, and closes the window either way.
 */
#include "reserve/BuyBoost.h"

#include "core/wallet/GameConstan.h"

bool BuyBoostShop::Sell(int gems) {
    Close();
    return IsForSale() && BoosterPack::Sell(booster, gems, BUY_LOCATION::IAP_POPUP);
}

bool BuyBoost::IsForSale() const { return GameConstan::GetBooster(booster) == 0 && BuyBoostShop::IsForSale(); }
