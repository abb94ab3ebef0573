#include "kitchens/common/CookingSmoke.h"

#include "core/state/GameSetting.h"
#include "engine/stage/Object.h"
#include "level/GameManage.h"

void cookingSmoke::OnCreate() { Smoke = object.Get<Particles>(); }

void cookingSmoke::OnFrame() {
    const auto isShown = [](const Ref<Object>& screen) { return screen && screen->IsShown(); };
    const Ref<GameManage>& level = GameManage::instance;
    const bool isOver = level && (isShown(level->_gameWin) || isShown(level->_gameLose));
    if (GameSetting._gameState == LevelRun::isPlaying && !isOver) Smoke->Play();
    else Smoke->Stop();
}
