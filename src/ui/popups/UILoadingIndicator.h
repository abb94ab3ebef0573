// The sign "Please wait". Nothing else can be tapped until its caller takes the sign away, or the sign gives up by
// itself.
#pragma once

#include <functional>

#include "engine/stage/Object.h"

class UILoadingIndicator : public Component {
public:
    Ref<Object> imgSpin = object.Child("Plate/imgSpin");  // fills again and again; null: this cover has no such sign
    float patience = 15;
    std::function<void()> callBack;  // called when the sign gives up

    void Init(int orderInLayer, std::function<void()> whenOver);

    void OnEnable() override { timeCount_ = 0; }
    void OnFrame() override;

private:
    float timeCount_ = 0;
};
