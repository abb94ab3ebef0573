// The lollipop truck's popups: the next batch at once for gems, and a better truck.
#pragma once

#include <vector>

#include "engine/text/Text.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

// Ends the wait for the next batch of lollipops, for gems. It closes by itself when the batch is ready.
class CupcakeBuy final : public Popup {
public:
    CupcakeBuy();

    Ref<Text> txtTime = Words(object["panelObject/txtTime"]);
    Ref<Text> txtPrice = Words(object["panelObject/buttonBuy/txtPrice"]);

    void ClickBuy();
    void OnFrame() override;

private:
    int numGem_ = 0;  // gems that the popup shows as the price
};

class CupcakeUpgrade final : public Popup {
public:
    Ref<Text> txtPrice = Words(object["panelObject/buttonBuy/txtPrice"]);
    std::vector<Ref<Object>> ListImageCake;  // today's batch
    Ref<Text> txtTimeNow = Words(object["panelObject/txtTimeNow"]);
    Ref<Object> groupNumberUp = object["panelObject/groupNumberUp"];  // shown only if the batch gets larger
    Ref<Object> groupTimeUp = object["panelObject/groupTimeUp"];
    Ref<Text> txtNumber1 = Words(object["panelObject/groupNumberUp/txtNow"]);
    Ref<Text> txtNumber2 = Words(object["panelObject/groupNumberUp/txtThen"]);
    Ref<Text> txtTime1 = Words(object["panelObject/groupTimeUp/txtNow"]);
    Ref<Text> txtTime2 = Words(object["panelObject/groupTimeUp/txtThen"]);

    CupcakeUpgrade();

    void ClickUpgrade();
    void OnEnable() override;
};
