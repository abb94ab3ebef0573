// The lollipop truck on the map (Lollipop Van): it makes a batch every few hours, also while nobody plays, and waits
// for it to be collected.
#pragma once

#include "boosters/SupportCupcake.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"
#include "ui/popups/Calm.h"
#include "ui/popups/Parts.h"

class CupcakeManage final : public Component {
public:
    static inline Ref<CupcakeManage> intance;  // the truck in the street that was shown last
    static inline Ref<Text> txtNumberCupcake;  // the map's counter

    Ref<Object> btnCupcake = object["btnCollect"];  // shown while a batch is ready
    Ref<Text> txtNumber = Words(object["btnCollect/txtNumber"]);
    Ref<Object> btnTime = object["btnTime"];  // shown while a batch is being made
    Ref<Text> txtTime = Words(object["btnTime/txtTime"]);
    Ref<Object> btnUpgrade = object["btnUpgrade"];

    static bool IsReady();
    static std::string TimeLeft();
    static int gemPassCupcake();  // gems for skipping what is left of the wait

    void ClickTruck();       // collects, or offers to hurry
    void ClickBtnCupcake();  // collects, ready or not
    void ClickBtnTime();
    void ClickBtnUpgrade();

    void Collect(int lollipops);  // gives so many lollipops, and begins the next batch
    void UpdateCupcake();
    void CheckStatusCupcake();
    void FinishCountTime();

    void OnCreate() override;
    void OnStart() override;
    void OnAway(bool) override { CheckStatusCupcake(); }

private:
    void SetTimeCupcake();
    void CountDownTimeFirst();
    Task EffectFly();

    Calm calm_;
};

// One lollipop on its way from the truck to the counter.
class EffectCupcake final : public Component {
public:
    void OnStart() override;
};
