#include "store/ConfirmPopupIAP.h"

#include "core/state/GameSetting.h"
#include "ui/localisation/TranslatedText.h"

void ConfirmPopupIAP::OnEnable() {
    instance = *this;
    Popup::OnEnable();
}

void ConfirmPopupIAP::OnSetData(bool isNotEnoughWhisks) {
    Translate::SetTextItem(txtContent.Get(), isNotEnoughWhisks ? "ui_99" : "too-few-coins");
}

void ConfirmPopupIAP::GoToShop() {
    if (IsClosing()) return;
    Close();
    GameSetting.ShopShow();
}
