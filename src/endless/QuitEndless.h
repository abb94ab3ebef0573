// Closing early costs nothing: the round that was reached is paid. Before the first one nothing is.
#pragma once

#include "core/sound/BackgroudMusic.h"
#include "core/state/Pause.h"
#include "core/wallet/SupportEndless.h"
#include "endless/EndlessManager.h"
#include "ui/localisation/TranslatedText.h"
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
        Translate::SetTextItem(object["panelObject/txtMessage"].Get<Text>(),
                               SupportEndless::LevelEndless > 0 ? "night-leave-text" : "night-leave-early");
    }

private:
    void WhenClosing() override {
        if (BackgroudMusic::Intance) BackgroudMusic::Intance->PlayMusic();
    }
};
