// In the diner, some of the first evenings have orders of their own: they show what a lesson has just told.
#pragma once

#include "kitchens/common/OrderComposer.h"

class ShowOrderBurger final : public OrderComposer {
public:
    using OrderComposer::OrderComposer;

protected:
    int TaughtPlaceInDeck(int drawn) override;
    int TaughtDish(char letter, int place, int drawn) override;
    bool IsBesideShares(char letter) const override;

private:
    int guests_ = 0;  // how many guests have ordered on the evening of the happy hour
};
