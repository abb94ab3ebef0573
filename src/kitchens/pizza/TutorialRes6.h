// The pizzeria's lessons: the first pizza, and the toppings that come on the menu later.
#pragma once

#include "kitchens/common/KitchenLesson.h"

class TutorialRes6 final : public KitchenLesson<TutorialRes6> {
public:
    // Each step's number also stands in the key of its words.
    enum Step {
        TakeDough = 0,
        SpreadSauce = 1,
        IntoTheOven = 2,
        Baking = 3,
        ServePizza = 4,
        AboutChicken = 7,
        AboutMozzarella = 8,
        AboutPeppers = 9,
        AboutMushrooms = 10,
        AboutPepperoni = 11,
    };

    TutorialRes6();

    bool HoldsGuestsBack(int guests) const override { return guests == 1 || CurrentStep >= AboutChicken; }
    bool KeepsGuests() const override { return true; }
    bool MayBin(const Place&) const override { return true; }
    int OrderKind(int guests, int drawn) override;
    void OnServed(const Place& from) override;
};
