// The weekend quest on the map: it is announced here, counted down, and ended. Its button leads into a level.
#pragma once

#include "engine/stage/Object.h"
#include "engine/text/Text.h"

class GridMapControl;

class QuestButton final : public Component {
public:
    Ref<Text> txtTimerQuestWeekend;

    Task OnClickBtnQuestWeekend();  // to any level that has a star left, first of all in this street

    void OnCreate() override;

private:
    static void PlayAny(const GridMapControl& street);
    void OnShowQuestWeekend();
    void BeginCountDown();
    void OnCountDownQuestWeekend();
};
