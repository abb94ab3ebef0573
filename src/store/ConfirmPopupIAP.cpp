/*
 * Offers a way out of a shortage: one button closes the popup and opens the store's gem tab, two
 * others just close it.
 */
#include "store/ConfirmPopupIAP.h"

#include "ui/effects/Tie.h"
#include "ui/localisation/TranslatedText.h"

ConfirmPopupIAP::ConfirmPopupIAP() {
    Tie(object["panelObject/btnYes"], [this] { GoToShop(); });
    for (const char* name : {"btnNo", "btnClose"}) Tie(object["panelObject"][name], [this] { Close(); });
}

void ConfirmPopupIAP::OnSetData(Lacks what) {
    Translate::SetTextItem(txtContent.Get(), what == Lacks::Gems ? "not-enough-gems" : "too-few-coins");
}

void ConfirmPopupIAP::GoToShop() {
    // A tap during the closing must not open the store again.
    if (IsClosing()) return;
    Close();
    OnShowShop(IAP_TAB::TAB_GEM);
}
