// "Please wait": nothing else can be tapped until its caller takes it away. It gives up by itself.
#pragma once

#include <functional>

#include "engine/stage/Object.h"

class UILoadingIndicator : public Component {
public:
    Ref<Object> imgSpin = object.Child("Plate/imgSpin");  // fills, again and again; not every cover has it
    float patience = 15;
    std::function<void()> callBack;  // when it gives up

    void Init(int orderInLayer, std::function<void()> whenOver);

    void OnEnable() override { timeCount_ = 0; }
    void OnFrame() override;

private:
    float timeCount_ = 0;
};

// Covers a screen for a moment, until it has set itself up.
class BlueLoading final : public UILoadingIndicator {
public:
    BlueLoading() { patience = 4; }
};
