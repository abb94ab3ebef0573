// Hears the back key, and knows the popup that it opened. The presents that several rooms hand out stand here, too.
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

    static constexpr const DrawnReward& reward7DaysDailyGoal = GameSetting.reward7DaysDailyGoal;
    static constexpr const DrawnReward& rewardHardTypeDailyGoal = GameSetting.rewardHardTypeDailyGoal;
    static constexpr const ModelReward& reward6LevelsQuestWeekend = GameSetting.reward6LevelsQuestWeekend;
    static constexpr const ModelReward& reward12LevelsQuestWeekend = GameSetting.reward12LevelsQuestWeekend;
    static constexpr const DrawnReward& rewardDailyRewardIAP = GameSetting.rewardDailyRewardIAP;
    static constexpr const ModelReward& rewardBuyStarterPack = GameSetting.rewardBuyStarterPack;
};
