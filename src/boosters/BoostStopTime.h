// Happy hour: the waiting guests smile again, and for a while neither their patience nor the evening's clock runs.
#pragma once

#include "boosters/InPlayBoost.h"
#include "level/GameManage.h"
#include "ui/popups/Parts.h"

class PlayerController;

class BoostStopTime final : public InPlayBoost {
public:
    static inline Ref<BoostStopTime> instance;

    Ref<Object> countdown = object["Countdown"];
    Ref<Text> txtTimer = Words(object["Countdown/txtTimer"]);
    Ref<Object> frost;  // at the edges of the screen

    BoostStopTime() : InPlayBoost(Booster::HappyHour) {}

    void OnCreate() override;
    void OnFrame() override;

private:
    bool MayBeUsed() const override { return !GameSetting.IsHappyHour(); }
    bool Help() override;
    void Freeze();
    void RunTimeCharacter();  // the happy hour is over

    bool isFrozen_ = false;  // the frost is still seen
};
