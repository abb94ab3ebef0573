#include "numbers/DataManager.h"

#include "core/screen/CoversScene.h"
#include "core/screen/GameSupportUI.h"
#include "core/screen/SceneHandle.h"
#include "core/state/LessonFlag.h"
#include "core/state/Pause.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/store/Log.h"
#include "engine/touch/Button.h"
#include "engine/touch/Keys.h"

namespace {
// The cross of the window that lies on top. A window that holds an evening is left by its own buttons: that may cost a
// heart.
Button* Cross() {
    const Object* window = Pause::IsOn() ? nullptr : CoversScene::Topmost();
    if (!window) return nullptr;
    for (const char* way : {"panelObject/btnClose", "panelObject/imgClose", "btnClose", "wheelObjects/closeButton"})
        if (const Object* cross = window->Child(way); cross && cross->IsShown()) return cross->Get<Button>();
    return nullptr;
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
              LessonFlag::AnyRaised(), hasAsked, GameSupportUI::playingEffectIAP, Scenes::IsLoading());
    const bool isBusy = hasAsked || Scenes::IsLoading() || GameSupportUI::playingEffectIAP || LessonFlag::AnyRaised();
    if (isBusy || !SceneHandle::live) return;  // while the game starts there is nothing to leave yet
    if (Button* cross = Cross()) cross->Click();
    else OnShowPauseUI();
}

void DataManager::OnShowPauseUI() { showPauseUI = SceneHandle::Open("Prefab/GamePause"); }
