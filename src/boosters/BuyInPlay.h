// Sells a booster that has run out in the middle of an evening: as many as the player likes, each at the same price.
// The level waits meanwhile.
#pragma once

#include "boosters/BuyBoostIap.h"
#include "ui/popups/Parts.h"

class BuyInPlay final : public BoosterOffer {
public:
    Ref<Text> txtQuantity = Words(panel["txtUnits"]);
    Ref<Object> btnSubtract = panel["Choice/btnSubtract"];

    int quantity = 1;

    void onClickBtnAdd() { Choose(quantity + 1); }
    void onClickBtnSubtract() { Choose(quantity - 1); }

    void OnCreate() override;
    void OnEnable() override;

private:
    float DarkensAfter() const override { return kOnceOpen; }
    int Units() const override { return quantity; }
    int Price() const override;
    bool Sell(int gems) override;

    void Choose(int number);
    void ShowQuantity();
};
