// Shows how long the building work on a spot still takes, and finishes it at once for gems.
#pragma once

#include "decoration/DecorateData.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "ui/popups/KeptPopup.h"
#include "ui/popups/Parts.h"

class ClickDecorate;

class BuyTimeDecorate final : public KeptPopup {
public:
    BuyTimeDecorate();

    Object& panel = object["panelObject"];
    Ref<Image> imgItem = Drawn(panel["Site/imgItem"]);
    Ref<Image> imgProgress = Drawn(panel["Bar/Fill"]);
    Ref<Text> txtTime = Words(panel["Bar/txtTime"]);
    Ref<Text> txtPrice = Words(panel["btnFinish/txtPrice"]);
    Ref<Object> btnSkip = panel["btnFinish"];

    int priceTime = 0;  // gems that finish the work
    std::string keyCountTime;

    void Open(ClickDecorate& spot, const DecoratePrice& price);
    void ClickButtonBuy();

    void OnDisable() override { CancelAll(); }

private:
    float DarkensAfter() const override { return kOnceOpen; }
    void CountDownTimeFirst();
    void WhenClosing() override { CancelAll(); }

    Ref<ClickDecorate> spot_;
    float seconds_ = 0;  // seconds that the whole work takes
};
