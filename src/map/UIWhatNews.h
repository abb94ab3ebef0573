// The notes of a newer version of the game. Players who have opened them once are told no more of that version.
#pragma once

#include "core/state/Remembered.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class UIWhatNews final : public Popup {
public:
    UIWhatNews();

    Ref<Text> txtLabel = Words(object["panelObject/txtLabel"]);
    Ref<Text> txtContent = Words(object["panelObject/txtContent"]);
    Ref<Text> txtVersion = Words(object["panelObject/txtVersion"]);

    static inline Remembered<bool> isWhatNewShow;  // there is a newer version of the game
    static bool IsDue();
    static void Subscribe();  // the player wants news of the game, also of what is to come

    void OnClickBtnSubscribe();  // leads to the newer version in its store
    void OnClickBtnClose() { Close(); }

    void OnStart() override;

private:
    void WhenClosing() override;
};
