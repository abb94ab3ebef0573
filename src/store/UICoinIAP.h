// Sells the coin jar with what it holds right now.
#pragma once

#include "engine/picture/Image.h"
#include "engine/stage/Announcement.h"
#include "engine/text/Text.h"
#include "ui/popups/Popup.h"

class UICoinIAP final : public Popup {
public:
    static inline Announcement<> closed;

    Ref<Text> txtCoin, txtTime, txtPrice;
    Ref<Image> imgJar;
    Ref<Object> btnBuy;

    void ClickBuy();

    void OnEnable() override;

private:
    void Refresh();
    void WhenClosed() override;
};
