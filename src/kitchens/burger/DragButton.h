// The stations of the burger kitchen: trays with what a burger is made of, pans, and the drink machine.
#pragma once

#include "kitchens/common/Station.h"

class DragButton final : public Station {
public:
    enum Function { Lectuce, Tomato, Bacon, Chesse, Meat, Bun1, FoodOder, PanMeat, Coke };

    static inline float TimeSpineGlass = 1;  // how fast a glass is poured

    Function FoodID;
    int PanMeatID;  // which pan it is

    explicit DragButton(Function function, int pan = 0) : FoodID(function), PanMeatID(pan) {}

    void ClickItemBurn();               // the hint about burnt food was followed
    static void Refill(Object& glass);  // somebody has taken the drink

    void OnEnable() override;

private:
    void Press() override;
    void Dress(int place, const DishRule& rule) override;
    void EmptyPan() override;

    void LayBun();
    void Fry();
    void TapPan();
    void ThrowAway();
    void CokeUpgrade();

    PlaceRow Dishes();
    PlaceRow Pans();
};
