// What the wheel has stopped at is served on a plate of its own.
#pragma once

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"

struct WheelSlot;

class SpinResult final : public Component {
public:
    Ref<Object> Prize, Title, btnClaim;
    Ref<Image> Icon;
    Ref<Text> txtSpinReward;

    void ResultReward(const WheelSlot& slot);
    void HidePopup() { object.Hide(); }
};
