// Serves the prize of a spin on a plate of its own.
#pragma once

#include "core/rules/ModelReward.h"
#include "engine/picture/Image.h"
#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"

struct WheelSlot;

class SpinResult final : public Component {
public:
    Ref<Object> Prize = object["Prize"];
    Ref<Object> Title = object["Won"];
    Ref<Object> btnClaim = object["btnClaim"];
    Ref<Image> Icon = Drawn(object["Prize/Icon"]);
    Ref<Text> txtSpinReward = Words(object["Prize/txtSpinReward"]);
    Announcement<Object&, const Good&, int> isServed;  // the prize on its plate, and how much of it

    void ResultReward(const WheelSlot& slot);
    void HidePopup() { object.Hide(); }
};
