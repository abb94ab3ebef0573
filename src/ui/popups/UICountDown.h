// Shows how long a task still takes. When the time is up the popup closes, and the task is done.
#pragma once

#include <optional>

#include "engine/store/WallClock.h"
#include "engine/touch/Button.h"
#include "ui/popups/KeptPopup.h"
#include "ui/popups/Parts.h"

class Text;

class UICountDown final : public KeptPopup {
public:
    Ref<Text> txtTime = Words(object["panelObject/txtTime"]);
    Ref<Button> btnClose = object["panelObject/btnClose"].GetOrAdd<Button>();
    Ref<EventTrigger> triggerOverlay = object["triggerOverlay"].GetOrAdd<EventTrigger>();  // around the panel
    std::function<void()> onComplete;  // the time is up: the task that opened it is done

    void OnInit(double secoundCount);
    void OnCountDown();
    void OnClose();

    void OnEnable() override;
    void OnStart() override;

private:
    std::optional<DateTime> dateCount_;  // the end of the wait, by the player's clock, which no pause stops
    double whole_ = 0;                   // seconds that the whole task takes
    bool isComplete_ = false;
};
