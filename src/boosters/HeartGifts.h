// Hearts as a present. Once the player has seen them, they fly to the map's heart bar.
#pragma once

#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/effects/Tie.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class HeartGift : public Popup {
public:
    Ref<Object> Hearts = object["panelObject/Hearts"];
    Ref<Text> txtNum = Words(object["panelObject/Hearts/txtNum"]);

    void ClosedPopUp() { Close(); }

    void OnEnable() override;

protected:
    explicit HeartGift(int hearts) : number(hearts) {}

    const int number;

    void WhenClosing() override;  // the level that waited for a heart goes on
};

// Thanks the player for a video that was watched. The heart itself was given before.
class RewardHeart final : public HeartGift {
public:
    RewardHeart() : HeartGift(2) {
        Tie(object["panelObject/btnOK"], [this] { ClosedPopUp(); });
    }

protected:
    void WhenClosed() override { object.Hide(); }
};
