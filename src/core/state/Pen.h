// GameSetting is for reading. Each of its parts has one Writer, and the compiler gives nobody else the pen:
//
//     PenCase<Economy>::pen.priceHeart = 50;  // in EconomyReader
//
// All others tell the writer what they change: in an evening, that is Tonight. Only tests and try-outs have a Pen for
// everything (scenes/tryouts/MadeUp.h).
#pragma once

#include "core/state/GameSetting.h"

template <class Part>
class PenCase {
    friend typename Part::Writer;
    static constexpr Part& pen = GameSettingRecord::now_;
};
