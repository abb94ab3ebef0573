// Three more of one booster, at a price of the offer's own. Any answer closes it.
#pragma once

#include "boosters/BuyBoostIap.h"

class BuyBoostShop : public BoosterOffer {
public:
    KindBoost kindBoost = KindBoost::None;  // of the three for a whole evening
    int cost = 0;

protected:
    virtual bool IsForSale(const BoosterPack& pack) const;

private:
    KindBoost Kind() const override { return kindBoost; }
    int Price(const BoosterPack&) const override { return cost; }
    bool Sell(const BoosterPack& pack) override;
};

// For five gems, but only to somebody who has none left.
class BuyBoost final : public BuyBoostShop {
public:
    BuyBoost() { cost = 5; }

private:
    bool IsForSale(const BoosterPack& pack) const override;
};
