// Leaving a running level costs a heart, so the player is asked first.
#pragma once

#include "engine/text/Text.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class LostHeart final : public Popup {
public:
    LostHeart();

    void BackMap();
    void ClosedPopUp() { Close(); }  // the level goes on
    void BuyHeart();
    void gemPopupShow();

    Ref<Text> txtMessage = Words(object["panelObject/txtMessage"]);
    Ref<Object> Heart = object["panelObject/Heart"];  // a heart, or by night EndlessHeart, looks over the panel
    Ref<Object> EndlessHeart = object["panelObject/EndlessHeart"];
    Ref<Object> btnBuyHeart = object["panelObject/btnBuyHeart"];               // sells all hearts that are missing
    Ref<Text> txtHearts = Words(object["panelObject/btnBuyHeart/txtHearts"]);  // how many hearts are missing

    void OnEnable() override;

private:
    float DarkensAfter() const override { return kOnceOpen; }
    void WhenClosed() override;

    bool isLeaving_ = false;  // leaving costs one heart, however often the button is tapped
};
