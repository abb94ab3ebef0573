// Three more of one booster, at a price of the offer's own. Any answer closes it.
#pragma once

#include "boosters/BuyBoostIap.h"

class BuyBoostShop : public BoosterOffer {
public:
    int cost = 0;

protected:
    virtual bool IsForSale() const { return About(booster).use == BoosterRow::ForEvening; }

private:
    int Price() const override { return cost; }
    bool Sell(int gems) override;
};

// Sells three of a booster for five gems, but only to somebody who has none left.
class BuyBoost final : public BuyBoostShop {
public:
    BuyBoost() { cost = 5; }

private:
    bool IsForSale() const override;
};
