// The building site on a spot, with the time that is left. In the end a present stands there.
#pragma once

#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"

class ClickDecorate;

class CountTimeDecorate final : public Component {
public:
    Ref<Text> txtTime = Words(object["txtTime"]);
    Ref<Object> imgBox;

    explicit CountTimeDecorate(ClickDecorate& spot) : spot_(spot) {}

    void CountDownTimeFirst();  // once a second
    void OpenBox();

    void OnEnable() override;
    void OnDisable() override { Cancel(&CountTimeDecorate::CountDownTimeFirst); }

private:
    void FinishCountTime();
    void ShowBoxDoneDecorate();

    ClickDecorate& spot_;
};
