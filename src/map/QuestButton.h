// The weekend quest on the map: it is announced here, counted down, and ended. Its button leads into a level.
#pragma once

#include "engine/stage/Object.h"
#include "engine/text/Text.h"

class QuestButton final : public Component {
public:
    Ref<Text> txtTimerQuestWeekend;

    static void OnClickBtnQuestWeekend();  // any level of the player's restaurant that has a star left

    void OnCreate() override;

private:
    void OnShowQuestWeekend();
    void BeginCountDown();
    void OnCountDownQuestWeekend();
};
