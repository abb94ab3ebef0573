// The gems that a new round adds to the night's reward: they rise below the sign that counts the rounds, and cover
// neither guests nor orders.
#pragma once

#include <fmt/format.h>

#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "level/ShiftNews.h"
#include "ui/popups/Parts.h"

class ComboEndless final : public Component {
public:
    Ref<Object> textGem = object["textGem"];
    Ref<Text> txtMore = Words(object["textGem/txtMore"]);
    Ref<Object> conbo = object["textGem/conbo"];  // the gem beside the number
    int numGem = 0;

    // A mishap that ends the night leaves nothing to cheer about.
    void OnCreate() override {
        ShiftNews::Mishap.Listen(*this, [this](LevelRun::TypeError) { Tween::FadeAll(object, 0, 0.2f); });
    }

    void OnStart() override {
        constexpr float kSeen = 2.5f, kFades = 0.3f;
        txtMore->Show(fmt::format("+{}", numGem));
        Tween::Scales(*conbo, {{{1.3f, 1.3f}, 0.25f}, {{1.3f, 1.3f}, 2}, {{}, 5}}, Clock::Game);
        Tween::MoveY(*textGem, 260, 0.8f).As(Ease::OutBack);
        Tween::FadeAll(object, 0, kFades).Delay(kSeen - kFades);
        After(kSeen, [this] { object.Destroy(); });
    }
};
