// What was counted in an evening, for the statistics and for what a player reads at its end.
#pragma once

#include "core/state/GameSetting.h"

inline constexpr const LevelRun& SupportTracking = GameSetting;
