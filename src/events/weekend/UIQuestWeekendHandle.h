// Tells the player on the map that the weekend's quest has begun.
#pragma once

#include <string>

#include "engine/text/Text.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class UIQuestWeekendHandle final : public Popup {
public:
    UIQuestWeekendHandle();

    Ref<Text> txtCount = Words(object["panelObject/Time/txtCount"]);

    static std::string TimeLeft();  // reads "05:03:00"
    void ClosePopup() { Close(); }

    void OnStart() override { Every(0, 0.8f, &UIQuestWeekendHandle::OnCountDownTimer, Clock::Real); }

private:
    void OnCountDownTimer() { txtCount->Show(TimeLeft()); }
};
