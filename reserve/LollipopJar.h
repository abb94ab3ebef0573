// A jar of lollipops with room for so many: one window fills it up, the other says that it is full. The truck delivers
// however many there are.
#pragma once

#include "engine/text/Text.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class CupcakeWaring final : public Popup {
public:
    static constexpr int MAX_CUPCAKE = 25;

    Ref<Text> txtNumberNow = Words(object["panelObject/txtNumberNow"]);
    Ref<Text> txtNumberGet = Words(object["panelObject/btnGet/txtLabel"]);

    void ClickBtnGet();
    void OnEnable() override;

private:
    static int Room();
};

class CupcakeLimit final : public Popup {};
