#include "core/screen/GameSupportUI.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <string>

#include "core/screen/Dusk.h"
#include "core/screen/SceneHandle.h"
#include "core/state/Pen.h"
#include "engine/stage/Canvas.h"
#include "engine/store/Preferences.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"

namespace {
bool CutsOff(float now, float then, float edge) { return std::abs(now) <= edge && std::abs(then) > edge; }

// Whether all that is seen of a panel stays on the screen while it swings past its size.
bool HasRoomToSwing(const Object& part, Vec2 middle) {
    constexpr float kSwing = 1.12f;
    if (!part.IsShown()) return true;
    const Placement place = part.PlaceOnCanvas();
    const Rect& rect = part.rect;
    for (const Vec2 corner : {Vec2{rect.left, rect.bottom}, Vec2{rect.Right(), rect.Top()}}) {
        const Vec2 now = place * corner;
        const Vec2 then = middle + (now - middle) * kSwing;
        const bool isCut = CutsOff(now.x, then.x, Canvas::width / 2) || CutsOff(now.y, then.y, Canvas::kHeight / 2);
        if (part.Picture() && isCut) return false;
    }
    return std::ranges::all_of(part.Everything(), [&](const auto& inside) { return HasRoomToSwing(*inside, middle); });
}
}  // namespace

void GameSupportUI::OnLoadNextScene(int sceneID) {
    if (SceneHandle::live) sceneIsLeft(sceneID);
    else if (chooseScene) chooseScene();
}

void GameSupportUI::OnLoadNextScene(int sceneID, const MapReturn& comesFor) {
    Pen<MapReturn> = comesFor;
    if (comesFor.fromUgrade) Pen<RunningGame>.idRestaurant = RestaurantOfLevel(comesFor.levelScroll).id;
    OnLoadNextScene(sceneID);
}

void GameSupportUI::OpenPanel(Object& panel) {
    panel.scale = {1, 1};
    const Ease opening = HasRoomToSwing(panel, panel.CanvasPosition()) ? Ease::OutBack : Ease::OutCubic;
    panel.scale = {};
    Tween::Scale(panel, startScale, timeStart).As(opening).Real().Then([&panel] {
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
    Tween::FadeAll(panel, 0, timeClose).As(Ease::InCubic).Real();  // or one would see through it while it shrinks
    Tween::Scale(panel, endScale, timeClose).As(Ease::InBack).Real().Then([&panel, whenClosed = std::move(then)] {
        panel.alpha = 1;  // it may be opened again
        whenClosed();
    });
}

Tween GameSupportUI::OnPlayCountEffect(int countFrom, int countTo, float timeCount, Text& txtCount,
                                       std::string_view strAdd) {
    const auto show = [&txtCount, before = std::string(strAdd)](int value) {
        txtCount.Show(before + std::to_string(value));
    };
    return Tween::Count(txtCount, countFrom, countTo, timeCount, show).Real();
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
