// Hears the back key, and knows the popup that it opened. Keeps the presents that several rooms hand out.
#pragma once

#include "core/rules/ModelReward.h"
#include "core/state/GameSetting.h"
#include "engine/stage/Object.h"

class DataManager final : public Component {
public:
    static inline Ref<DataManager> Instance;

    static inline Ref<Object> showPauseUI;  // the popup that the back key opened, while it is there

    static void OnShowPauseUI();  // asks whether to close the game

    void OnCreate() override;
    void OnFrame() override;

    // Read from the game database.
    static inline DrawnReward reward7DaysDailyGoal;
    static inline DrawnReward rewardHardTypeDailyGoal;
    static inline ModelReward reward6LevelsQuestWeekend;
    static inline ModelReward reward12LevelsQuestWeekend;
    static inline DrawnReward rewardDailyRewardIAP;
    static inline ModelReward rewardBuyStarterPack;
};
