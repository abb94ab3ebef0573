// Hears the back key, and knows the popup that it opened. Keeps the presents that several rooms hand out.
#pragma once

#include "core/rules/ModelReward.h"
#include "core/state/GameSetting.h"
#include "engine/stage/Object.h"

class DataManager final : public Component {
public:
    static inline Ref<DataManager> Instance;

    static inline bool showPauseUI = false;    // while the popup that the back key opened is there
    static inline bool lockShowPause = false;  // the back key does nothing: a scene is being loaded, or a box opens

    static void OnLockBackKey() { lockShowPause = true; }
    static void OnUnlockBackKey() { lockShowPause = false; }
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
