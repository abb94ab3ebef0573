// Sells the coin jar with what it holds right now.
#pragma once

#include "engine/text/Text.h"
#include "ui/popups/Popup.h"

class UICoinIAP final : public Popup {
public:
    Ref<Text> txtCoin, txtTime, txtPrice;
    Ref<Object> btnBuy;

    void ClickBuy();

    void OnEnable() override;

private:
    void Refresh();
};
