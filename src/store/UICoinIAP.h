// Sells the coin jar with what it holds right now.
#pragma once

#include "engine/picture/Image.h"
#include "engine/stage/Announcement.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

// The Ref members look up their parts by path under the popup's object while the popup is
// constructed, so the paths have to match the names in its tree.
class UICoinIAP final : public Popup {
public:
    UICoinIAP();

    // Static, so code can listen before a popup of this kind exists.
    static inline Announcement<> closed;

    Ref<Text> txtCoin = Words(object["panelObject/txtCoin"]);
    Ref<Text> txtTime = Words(object["panelObject/Time/txtTime"]);
    Ref<Text> txtPrice = Words(object["panelObject/buttonBuy/txtPrice"]);
    Ref<Image> imgJar = Drawn(object["panelObject/imgJar"]);
    Ref<Object> btnBuy = object["panelObject/buttonBuy"];

    void ClickBuy();

    void OnEnable() override;

private:
    void Refresh();
    void WhenClosed() override;
};
