/*
 * Shows a level's number with a message and a button label that depend on whether all stars are
 * won; the OK button applies the same test again.
 */
#include "map/PopupNotJob.h"

#include "core/wallet/LevelStars.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"

PopupNotJob::PopupNotJob() {
    Tie(object["panelObject/btnOK"], [this] { PressOK(); });
    Tie(object["panelObject/btnClose"], [this] { ClosePopup(); });
}

void PopupNotJob::PressOK() {
    if (IsClosing()) return;
    Close();
    // playForFun must be set by then: calling an empty std::function throws.
    if (LevelStars::AreAllWon()) playForFun();
}

void PopupNotJob::OnEnable() {
    txtLv2->Show(level);
    txtLevel->Show(LocalizationText::Format("level", level));
    const bool isForFun = LevelStars::AreAllWon();
    Translate::SetTextItem(txtMessage.Get(), isForFun ? "all-won-text" : "all-stars-text");
    Translate::SetTextItem(txtOK.Get(), isForFun ? "play" : "ok");
    Popup::OnEnable();
}
