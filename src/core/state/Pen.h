// GameSetting is for reading. To write there, say which part of it:
//
//     Pen<RunningGame>.idRestaurant = street.id;
//
// Every room may write RunningGame and ThisDevice. The others have their own writers, as tools/check lists them:
// numbers/ reads LevelSetup and Economy from the game database, and level/ leads the evening. Kitchens, boosters and
// other rooms above level/ tell Tonight what they change.
#pragma once

#include "core/state/GameSetting.h"

struct PenCase {
    static constexpr GameSettingRecord& All() { return GameSettingRecord::now_; }
};

template <class Part>
inline constexpr Part& Pen = PenCase::All();
