// GameSetting is for reading. Two parts of it every room may write, and says which:
//
//     Pen<RunningGame>.idRestaurant = street.id;
//
// All else is written by the friends of GameSettingRecord alone. Kitchens, boosters and other rooms above level/ tell
// Tonight what they change.
#pragma once

#include "core/state/GameSetting.h"

template <class Part>
struct PenCase;

template <>
struct PenCase<RunningGame> {
    static constexpr RunningGame& pen = GameSettingRecord::now_;
};

template <>
struct PenCase<ThisDevice> {
    static constexpr ThisDevice& pen = GameSettingRecord::now_;
};

template <class Part>
inline constexpr Part& Pen = PenCase<Part>::pen;
