#include "core/screen/DataManager.h"

#include "core/screen/CoversScene.h"
#include "core/screen/RewardShow.h"
#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/store/Log.h"
#include "engine/touch/AskedFor.h"
#include "engine/touch/Button.h"
#include "engine/touch/Keys.h"
#include "engine/touch/Touch.h"

namespace {
// Whether a tap on the button would reach it. The back key does nothing either while the button's window opens or
// closes, or while something else covers it.
bool IsInReach(const Button& button) {
    const Object* hit = Touches::Topmost(button.object.CanvasPosition());
    return hit && hit->GetAbove<Button>() == &button;
}
}  // namespace

void DataManager::OnCreate() {
    if (!Instance) Instance = *this;
    Stage::Keep(object);
}

void DataManager::OnFrame() {
    if (!Keys::WentDown(Keys::kBack)) return;
    const bool hasAsked = showPauseUI != nullptr;
    Log::Info("Back key. Lesson: {}, asked already: {}, a present is shown: {}, a scene is loaded: {}",
              GameSetting.isTutorial(), hasAsked, RewardShow::IsOn(), Scenes::IsLoading());
    const bool isBusy = hasAsked || Scenes::IsLoading() || RewardShow::IsOn() || GameSetting.isTutorial();
    if (isBusy) return;
    // A window that pauses or ends an evening is left only by its own buttons, as leaving may cost a heart.
    Button* wayOut = Pause::IsOn() || GameSetting.IsDecided() ? nullptr : CoversScene::WayOutOfLast();
    if (!wayOut) return SceneHandle::live ? OnShowPauseUI() : void();  // the game still starts: nothing to leave yet
    const AskedFor byKey;
    if (IsInReach(*wayOut)) wayOut->Click();
}

void DataManager::OnShowPauseUI() { showPauseUI = SceneHandle::Open("Prefab/GamePause"); }
