/*
 * Asks the window to close when yes is pressed, and puts a time pause on its own object if a
 * GameManage exists on opening.
 */
#include "level/UIPauseHandle.h"

#include "core/state/Pause.h"
#include "engine/picture/Window.h"
#include "level/GameManage.h"
#include "ui/effects/Tie.h"

UIPauseHandle::UIPauseHandle() {
    panelObject = object["Place/panelObject"];
    Tie((*panelObject)["btnYes"], [this] { OnClickBtnYes(); });
}

void UIPauseHandle::OnEnable() {
    Popup::OnEnable();
    if (GameManage::instance) object.Add<Pause>(Pause::Time);
}

void UIPauseHandle::OnClickBtnYes() { Window::AskToClose(); }
