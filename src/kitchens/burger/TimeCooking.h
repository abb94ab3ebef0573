// The clocks of the burger kitchen, over its pans and glasses.
#pragma once

#include "kitchens/common/CookingClock.h"

// One class serves all four options: IsDrink and FastCookFactor choose by _foodOption, not by
// subclass.
class TimeCooking final : public CookingClock {
public:
    enum FoodOption { Meat, Sucsage, Coke, Machine };

    FoodOption _foodOption;

    explicit TimeCooking(FoodOption option) : _foodOption(option) {}

private:
    // Machine counts as no drink.
    bool IsDrink() const override { return _foodOption == Coke; }
    bool* DoneFlag() const override;
    float BurnWindow() const override;
    // Sucsage yields 0.25; Meat, Coke and Machine share 0.5, which a newly added option would get
    // too.
    float FastCookFactor() const override { return _foodOption == Sucsage ? 0.25f : 0.5f; }
    bool IsLesson() const override;
    void WhenCooked() override;
    void WhenBurning(float seconds) override;
    void WhenBurnt() override;
    void FillGlass() override;
    void WhenPoured() override;
};
