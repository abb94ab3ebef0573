// Serving in the burger restaurant: a plate with a burger, or a glass under the drink machine.
#pragma once

#include "kitchens/common/ServeTap.h"

class DragOderFood final : public ServeTap {
public:
    enum ListFood { BurgerOrder, Coke };

    ListFood _listFoodOrder;
    int PanMeatID = 0;  // which plate it is

    explicit DragOderFood(ListFood food) : _listFoodOrder(food) {}

protected:
    bool IsDrink() const override { return _listFoodOrder == Coke; }
    bool CanBeBinned() const override;
    ServeTap* FullNeighbour() override;
    Object& Food() override;
    void MakeRoom() override;
    void ThrowAway() override;

private:
    void ClearPlate();
};
