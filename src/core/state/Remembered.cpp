#include "core/state/Remembered.h"

#include "core/state/GameSetting.h"
#include "core/state/LessonFlag.h"

void PlayersMemory::Forget() {
    static_cast<PlayersGame&>(GameSettingRecord::now_) = {};
    LessonFlag::LowerAll();
    for (PlayersMemory* one = last_; one; one = one->before_) one->Renew();
}
