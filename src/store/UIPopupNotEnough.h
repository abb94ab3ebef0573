// Something costs more coins than the player has, and gems can make up the rest. Whoever sells it keeps one of these
// ("Prefab/PopupNotEnough", hidden), fills it, shows it, and says what its button does.
#pragma once

#include <functional>

#include "core/state/LessonFlag.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "ui/popups/Popup.h"

class UIPopupNotEnough final : public Popup {
public:
    Ref<Text> txtCoin, txtGem;  // what the player gives of each
    Ref<Text> txtProgress;      // coins, and their price
    Ref<Image> imgProgress;
    Ref<Text> txtPrice;                      // on the button
    const LessonFlag* freeDuring = nullptr;  // the lesson in which the house pays

    void onSetData(int coinPrice, int gem);
    void onSetEvent(std::function<void()> act);  // in place of the one before
    void Confirm();                              // acts once, and closes

private:
    void WhenClosed() override { object.Hide(); }

    std::function<void()> act_;
};
