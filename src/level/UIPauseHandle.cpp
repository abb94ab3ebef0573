#include "level/UIPauseHandle.h"

#include "core/GameSetting.h"
#include "core/SoundManager.h"
#include "engine/picture/Window.h"
#include "engine/sound/Sounds.h"
#include "level/DataManager.h"
#include "level/GameManage.h"

void UIPauseHandle::OnEnable() {
    Popup::OnEnable();
    volume_ = Sounds::Volume();
    Sounds::SetVolume(0);
}

void UIPauseHandle::OnClickBtnYes() { Window::AskToClose(); }

void UIPauseHandle::WhenClosed() {
    if (GameManage::instance && DataManager::GamePlayState == LevelRun::isPlaying) GameManage::instance->OnResumeGame();
    Popup::WhenClosed();
}

void UIPauseHandle::OnDestroy() {
    Sounds::SetVolume(volume_);
    DataManager::showPauseUI = false;
}
