// Try-outs and tests make an evening up. They have a pen for every part of GameSetting:
//
//     Pen<LevelRun>.Current_Coins = 120;
#pragma once

#include "core/state/GameSetting.h"

struct MadeUp {
    template <class Part>
    static constexpr Part& pen = GameSettingRecord::now_;
};

template <class Part>
inline constexpr Part& Pen = MadeUp::pen<Part>;
