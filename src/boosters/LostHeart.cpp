#include "boosters/LostHeart.h"

#include "ads/MyFirebaseTracking.h"
#include "boosters/TimerHeart.h"
#include "core/BackgroudMusic.h"
#include "core/GameSetting.h"
#include "core/GameSupportUI.h"
#include "core/SoundManager.h"
#include "engine/Time.h"
#include "level/PauseGameControll.h"
#include "map/LoadData.h"

// The level stays as it is until the map is there.
void LostHeart::BackMap() {
    if (IsClosing() || std::exchange(isLeaving_, true)) return;
    TimerHeart::Sub_1Heart();
    LoadData::levelScroll = GameSetting.Num_Levels;
    PlaySoundOf(&SoundManager::SoundButtonClick);
    MyFirebaseTracking::LevelQuit();
    GameSupportUI::OnLoadNextScene(GameSupportUI::kMapScene);
}

void LostHeart::WhenClosed() {
    if (std::exchange(PauseGameControll::inPauseGame, false)) {
        Time::scale = 1;
        GameSetting._gameState = LevelRun::isPlaying;
    }
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->PlayMusic();
    Popup::WhenClosed();
}
