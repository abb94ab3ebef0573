#include "core/screen/GameSupportUI.h"

#include <algorithm>
#include <charconv>
#include <string>

#include "core/screen/Dusk.h"
#include "core/screen/SceneHandle.h"
#include "engine/picture/Image.h"
#include "engine/stage/Canvas.h"
#include "engine/store/Preferences.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"

namespace {
// A panel that is nearly as wide as the screen would swing out of it.
Ease Opening(const Object& panel) {
    constexpr float kSwing = 1.12f;
    const auto* paper = panel.GetBelow<Image>();
    const bool hasRoom = !paper || paper->object.rect.width * kSwing < Canvas::width;
    return hasRoom ? Ease::OutBack : Ease::OutCubic;
}
}  // namespace

void GameSupportUI::OnLoadNextScene(int sceneID) {
    if (SceneHandle::live) sceneIsLeft(sceneID);
    else if (chooseScene) chooseScene();
}

void GameSupportUI::OpenPanel(Object& panel) {
    panel.scale = {};
    Tween::Scale(panel, startScale, timeStart).As(Opening(panel)).Real().Then([&panel] {
        Tween::Scale(panel, realScale, timeStart2).Real();
    });
}

void GameSupportUI::Darken(Object& backdrop, float wait) {
    constexpr float kUnseen = 0.001f;  // with no alpha at all it would let taps through
    constexpr float kDusk = 0.6f;
    const float already = Dusk::Take();
    Tween::Stop(backdrop);
    backdrop.Show();
    backdrop.alpha = std::max(already, kUnseen);
    const auto toTheEnd = [&backdrop] { Tween::FadeAll(backdrop, 1, timeFade).Real(); };
    if (already > 0 || wait == 0) return toTheEnd();
    Tween::FadeAll(backdrop, kDusk, wait).Real().Then(toTheEnd);
}

void GameSupportUI::ClosePanel(Object& panel, std::function<void()> then) {
    Tween::Stop(panel);  // it may still be opening, and the end of that would take over from what closes it
    Tween::FadeAll(panel, 0, timeClose).Real();
    Tween::Scale(panel, endScale, timeClose).Real().Then([&panel, whenClosed = std::move(then)] {
        panel.alpha = 1;  // it may be opened again
        whenClosed();
    });
}

void GameSupportUI::OnPlayCountEffect(int countFrom, int countTo, float timeCount, Text& txtCount,
                                      std::string_view strAdd, std::function<void()> callBack) {
    Tween::Count(
        txtCount, countFrom, countTo, timeCount,
        [&txtCount, before = std::string(strAdd)](int value) { txtCount.Show(before + std::to_string(value)); })
        .Real()
        .Then(std::move(callBack));
}

void GameSupportUI::OnInitButton(EventTrigger& trigger, std::function<void()> callBack) {
    if (trigger.Has(TouchKind::Click)) return;
    trigger.triggers.push_back({TouchKind::Click, [action = std::move(callBack)](const Touch&) { action(); }});
}

Colour GameSupportUI::HexToColor(std::string_view hex) {
    const auto tone = [hex](std::size_t at) {
        std::uint8_t value = 0;
        if (hex.size() >= at + 2) std::from_chars(hex.data() + at, hex.data() + at + 2, value, 16);
        return value;
    };
    return {tone(0), tone(2), tone(4)};
}
