// The first evenings in the burger restaurant: the very first burger, soda and tip, patience, the combo, goals, the
// clock, and what is new on the menu.
#pragma once

#include "kitchens/common/KitchenLesson.h"

class TutorialController final : public KitchenLesson<TutorialController> {
public:
    // The levels that teach how to serve. Other lessons come with what is new on the menu, or with a new goal
    // (Openings.h).
    enum Level { kFirstBurger = 1, kPatience = 2, kCombo = Opening(Feature::CoinGoal).level };
    static bool IsNew(Foods food);  // the newest level is the first one with this food

    // Each step's number also stands in the key of its words.
    enum Step {
        Welcome = 10,
        TakeBun = 0,
        FryPatty = 1,
        PattyFries = 2,
        PattyIsDone = 3,
        AddCheese = 25,
        ServeBurger = 19,
        TakeTip = 5,
        NextMayCome = 6,
        ServeSoda = 7,
        PourSoda = 8,
        SodaIsPoured = 9,  // the last step of the first evening

        WhatIsACombo = 11,
        FirstOfThree = 12,
        SecondOfThree = 13,
        ThirdOfThree = 20,
        AllThree = 21,
        AboutLettuce = 15,

        AboutTheClock = 14,
        AboutTomatoes = 22,
        AboutGuestGoals = 26,
        AboutBacon = 27,
        AboutPatience = 28,
    };

    bool isRead = false;  // the player has heard the greeting

    TutorialController();

    void OnServed(const Place& from) override;
    bool MayBin(const Place&) const override { return CurrentStep != ServeBurger; }

    bool HoldsGuestsBack(int guests) const override;
    void Receive(PlayerController& guest) override;
    int OrderKind(int guests, int drawn) override;
    bool KeepsGuests() const override { return true; }
    bool KeepsTips() const override { return CurrentStep <= TakeTip; }

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;

private:
    void Enter(int step) override;
    bool NeedsGuest() const override { return CurrentStep == AboutPatience; }  // the cook's greeting needs no guest
    Task SayHello();
    Task AwaitNext();
    Task AwaitSoda();
    void OnTipTaken(int place);
};
