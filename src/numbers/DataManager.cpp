#include "numbers/DataManager.h"

#include "core/screen/GameSupportUI.h"
#include "core/screen/SceneHandle.h"
#include "core/state/LessonFlag.h"
#include "engine/stage/Stage.h"
#include "engine/store/Log.h"
#include "engine/touch/Keys.h"

void DataManager::OnCreate() {
    if (!Instance) Instance = *this;
    Stage::Keep(object);
}

void DataManager::OnFrame() {
    if (!Keys::WentDown(Keys::kBack)) return;
    Log::Info("Back key. Lesson: {}, asked already: {}, a present is shown: {}, locked: {}", LessonFlag::AnyRaised(),
              showPauseUI, GameSupportUI::playingEffectIAP, lockShowPause);
    const bool isBusy = showPauseUI || lockShowPause || GameSupportUI::playingEffectIAP || LessonFlag::AnyRaised();
    if (isBusy || !SceneHandle::live) return;  // while the game starts there is nothing to leave yet
    OnShowPauseUI();
}

void DataManager::OnShowPauseUI() {
    if (SceneHandle::Open("Prefab/GamePause")) showPauseUI = true;
}
