#include "level/UIPauseHandle.h"

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "engine/picture/Window.h"
#include "engine/sound/Sounds.h"
#include "level/GameManage.h"
#include "ui/effects/Tie.h"

UIPauseHandle::UIPauseHandle() {
    panelObject = object["Place/panelObject"];
    Tie((*panelObject)["btnYes"], [this] { OnClickBtnYes(); });
}

void UIPauseHandle::OnEnable() {
    Popup::OnEnable();
    if (GameManage::instance) object.Add<Pause>(Pause::Time);
    volume_ = Sounds::Volume();
    Sounds::SetVolume(0);
}

void UIPauseHandle::OnClickBtnYes() { Window::AskToClose(); }

void UIPauseHandle::OnDestroy() { Sounds::SetVolume(volume_); }
