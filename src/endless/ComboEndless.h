// A few gems that float up and away.
#pragma once

#include <fmt/format.h>

#include <string>

#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "ui/popups/Parts.h"

class ComboEndless final : public Component {
public:
    Ref<Object> conbo = object["conbo"];
    Ref<Text> textGem = Words(object["textGem"]);
    int numGem = 0;

    void OnStart() override {
        textGem->Show(fmt::format("+{}", numGem));
        Tween::Scales(*conbo, {{{1.3f, 1.3f}, 0.25f}, {{1.3f, 1.3f}, 2}, {{}, 5}}, Clock::Game);
        Tween::MoveY(textGem->object, 400, 5.5f).As(Ease::OutBack);
        After(2.5f, [this] { object.Destroy(); });
    }
};
