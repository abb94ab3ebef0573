// A number that rises where a bonus or a loss happens, and fades before it hides a face.
#pragma once

#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "ui/popups/Parts.h"

class BonusController final : public Component {
public:
    Ref<Text> textCoin = Words(object["txtNUmber"]);

    void Finish() {
        After(0.1f, [this] { object.Destroy(); });
    }
    void OnStart() override {
        object.scale = {0.7f, 0.7f};
        Tween::Scale(object, 1, 0.2f).As(Ease::OutBack);
        Tween::MoveBy(object, {0, kWorldUnit}, 2).As(Ease::InCubic).Then([this] { Finish(); });
        Tween::FadeAll(object, 0, 0.25f).Delay(0.75f);
    }
};
