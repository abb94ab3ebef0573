// The way from the map into a night shift: opens its popup, takes the ticket, and sets the evening up.
#pragma once

#include "engine/stage/Object.h"

class PopupGoalEndless;

class EndlessMapControl final : public Component {
public:
    static inline Ref<EndlessMapControl> instance;

    Ref<PopupGoalEndless> popupGoalEndless;
    Ref<Object> popupRewardEndless;

    void ClickButton(int index);
    static bool CheckDownloadDone(int index);  // false: the popup opens once the kitchen is there
    void ClickEndlessLevel(int index);
    void ClickEndlessTutorial() { ClickEndlessLevel(0); }
    void SetEventEndless(int index);  // the popup's big button: buys the night shift, or begins one

    bool ShowInterruptedRun();  // false: no interrupted night waits to be paid

    // Everything that the restaurant's kitchen must find when it opens for a run. False: its numbers are missing.
    static bool PrepareRun(int index);

    void OnEnable() override { instance = *this; }

private:
    void Unlock();
    void Play(int index);
};
