// Asks whether to close a night shift early. The round that was reached is paid; before the first round there is
// nothing to pay.
#pragma once

#include "core/sound/BackgroudMusic.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "endless/EndlessManager.h"
#include "ui/effects/Tie.h"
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
        Object& panel = object["panelObject"];
        Tie(panel["btnNo"], [this] { ClickBtnOke(); });
        for (const char* stay : {"btnYes", "btnClose"}) Tie(panel[stay], [this] { Close(); });
        Translate::SetTextItem(panel["txtMessage"].Get<Text>(),
                               GameSetting.LevelEndless > 0 ? "night-leave-text" : "night-leave-early");
    }

private:
    void WhenClosing() override {
        if (BackgroudMusic::Intance) BackgroudMusic::Intance->PlayMusic();
    }
};
