// GameSetting is for reading. To write there, say which part of it:
//
//     Pen<RunningGame>.idRestaurant = street.id;
//
// Where the player is, and what the shops have on show, any screen may write. A level has its own hands: LevelReader
// sets it up before it begins, and what happens in it is written in level/. Others tell GameManage. tools/check holds
// it.
#pragma once

#include "core/state/GameSetting.h"

struct PenCase {
    static constexpr GameSettingRecord& All() { return GameSettingRecord::now_; }
};

template <class Part>
inline constexpr Part& Pen = PenCase::All();
