// A booster has run out in the middle of an evening: as many as the player likes, each at the same price. The level
// waits meanwhile.
#pragma once

#include "boosters/BuyBoostIap.h"
#include "core/state/Economy.h"
#include "ui/popups/Parts.h"

class BuyInPlay : public BoosterOffer {
public:
    Ref<Text> txtQuantity = Words(panel["txtUnits"]);
    Ref<Object> btnSubtract = panel["Choice/btnSubtract"];

    int quantity = 1;

    void onClickBtnAdd() { Choose(quantity + 1); }
    void onClickBtnSubtract() { Choose(quantity - 1); }

    void OnCreate() override;
    void OnEnable() override;

protected:
    float DarkensAfter() const override { return kOnceOpen; }
    float ListensAfter() const override { return kUnexpected; }
    BuyInPlay(KindBoost kind, int Economy::*priceOfOne) : kind_(kind), priceOfOne_(priceOfOne) {}

private:
    KindBoost Kind() const override { return kind_; }
    int Price(const BoosterPack&) const override;
    bool Sell(const BoosterPack& pack) override;

    void Choose(int number);
    void ShowQuantity();

    KindBoost kind_;
    int Economy::*priceOfOne_;
};

struct BuyBoostCake final : BuyInPlay {
    BuyBoostCake() : BuyInPlay(KindBoost::BoostCake, &Economy::PriceBoostCake) {}
};

struct BuyBoostServeFast final : BuyInPlay {
    BuyBoostServeFast() : BuyInPlay(KindBoost::BoostServeFast, &Economy::PriceBoostServer) {}
};

struct BuyBoostStopTime final : BuyInPlay {
    BuyBoostStopTime() : BuyInPlay(KindBoost::BoostIce, &Economy::PriceBoostIce) {}
};
