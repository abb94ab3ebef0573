// Closing early costs nothing: the round that was reached is paid.
#pragma once

#include "core/sound/BackgroudMusic.h"
#include "core/state/Pause.h"
#include "endless/EndlessManager.h"
#include "ui/popups/Popup.h"

class QuitEndless final : public Popup {
public:
    void ClickBtnOke() {
        if (IsClosing()) return;
        if (EndlessManager::instance) EndlessManager::instance->ShowPopupFinish();
        object.Destroy();
    }

    void OnCreate() override {
        Popup::OnCreate();
        object.Add<Pause>(Pause::Time);
    }

private:
    void WhenClosing() override {
        if (BackgroudMusic::Intance) BackgroudMusic::Intance->PlayMusic();
    }
};
