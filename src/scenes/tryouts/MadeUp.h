// Try-outs and tests make an evening up. They have a pen for every part of GameSetting:
//
//     Pen<LevelRun>.Current_Coins = 120;
#pragma once

#include <concepts>

#include "core/state/Pen.h"

template <class Part>
requires std::derived_from<GameSettingRecord, Part>
struct PenCase<Part> {
    static constexpr Part& pen = GameSettingRecord::now_;
};
