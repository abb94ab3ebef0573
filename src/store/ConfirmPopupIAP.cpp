#include "store/ConfirmPopupIAP.h"

#include "ui/localisation/TranslatedText.h"

void ConfirmPopupIAP::OnEnable() {
    instance = *this;
    Popup::OnEnable();
}

void ConfirmPopupIAP::OnSetData(Lacks what) {
    Translate::SetTextItem(txtContent.Get(), what == Lacks::Gems ? "not-enough-gems" : "too-few-coins");
}

void ConfirmPopupIAP::GoToShop() {
    if (IsClosing()) return;
    Close();
    OnShowShop(IAP_TAB::TAB_GEM);
}
