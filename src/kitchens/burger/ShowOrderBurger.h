// What customers of the burger restaurant ask for.
#pragma once

#include "kitchens/common/OrderComposer.h"

class ShowOrderBurger final : public OrderComposer {
public:
    ShowOrderBurger();

    std::string PictureOf(int dish) const override;

protected:
    std::span<const int> MenuOf(char letter) const override;
    int TaughtPlaceInDeck(int drawn) override;
    int TaughtDish(char letter, int place, int drawn) override;
};
