// Happy hour: the waiting guests smile again, and for a while neither their patience nor the evening's clock runs.
#pragma once

#include "boosters/InPlayBoost.h"
#include "ui/popups/Parts.h"

class PlayerController;

class BoostStopTime final : public InPlayBoost {
public:
    static inline Ref<BoostStopTime> instance;

    Ref<Object> countdown = object["Countdown"];
    Ref<Text> txtTimer = Words(object["Countdown/txtTimer"]);
    Ref<Object> frost;  // at the edges of the screen

    float timeLeft = 0;
    bool isTaught = false;  // happy hour lasts as long as its lesson does

    BoostStopTime() : InPlayBoost(Booster::HappyHour) {}

    static bool isUsed();  // a happy hour is running

    void OnCreate() override;
    void OnFrame() override;

private:
    bool MayBeUsed() const override { return !isUsed(); }
    bool Help() override;
    void Freeze();
    void RunTimeCharacter();  // the happy hour is over
};
