// Something costs more coins than the player has: gems make up the rest, or the player reads how many coins are
// missing. A screen that sells something keeps one of these ("Prefab/PopupNotEnough", hidden), fills it, shows it, and
// says what its button does.
#pragma once

#include <functional>

#include "core/state/LessonFlag.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "ui/popups/KeptPopup.h"
#include "ui/popups/Parts.h"

class UIPopupNotEnough final : public KeptPopup {
public:
    UIPopupNotEnough();

    Object& panel = object["panelObject"];
    Ref<Text> txtMessage = Words(panel["txtMessage"]);
    Ref<Text> txtCoin = Words(panel["Sum/txtCoin"]);          // the coins that the player gives, or still has to earn
    Ref<Text> txtGem = Words(panel["Sum/Gems/txtGem"]);       // the gems that make up the rest
    Ref<Text> txtProgress = Words(panel["Bar/txtProgress"]);  // how many coins the player has, and the price
    Ref<Image> imgProgress = Drawn(panel["Bar/Fill"]);
    Ref<Text> txtPrice = Words(panel["btnConfirm/txtPrice"]);  // on the button
    const LessonFlag* freeDuring = nullptr;                    // the lesson in which the house pays

    void onSetData(int coinPrice, int gem);
    void onSetEvent(std::function<void()> act);  // what the button does; the tap that asked for this popup clicks here
    void Confirm();                              // acts once, and closes

private:
    const char* Message(int gem) const;

    bool isToEarn_ = false;  // no gems can make up for the coins, and the button only closes
    std::function<void()> act_;
    const float priceBesideGem_ = txtPrice->object.position.x;
};
