#include "ui/popups/PopupMotion.h"

#include <algorithm>
#include <cmath>

#include "engine/stage/Canvas.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

namespace {
bool CutsOff(float now, float then, float edge) { return std::abs(now) <= edge && std::abs(then) > edge; }

// Whether every visible part of a panel stays on the screen while it swings past its size.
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

void PopupMotion::OpenPanel(Object& panel) {
    panel.scale = {1, 1};
    const Ease opening = HasRoomToSwing(panel, panel.CanvasPosition()) ? Ease::OutBack : Ease::OutCubic;
    panel.scale = {};
    Tween::Scale(panel, startScale, timeStart).As(opening).Real().Then([&panel] {
        Tween::Scale(panel, realScale, timeStart2).Real();
    });
}

void PopupMotion::OpenPanelAfter(Object& panel, float wait) {
    panel.scale = {};
    Tween::Scale(panel, 0, wait).Real().Then([&panel] { OpenPanel(panel); });
}

void PopupMotion::ClosePanel(Object& panel, std::function<void()> then) {
    Tween::Stop(panel);  // the end of an opening that still runs would take over from the closing
    Tween::FadeAll(panel, 0, timeClose).As(Ease::InCubic).Real();  // nobody sees through a panel that shrinks
    Tween::Scale(panel, endScale, timeClose).As(Ease::InBack).Real().Then([&panel, whenClosed = std::move(then)] {
        panel.alpha = 1;  // the panel may be opened again
        if (whenClosed) whenClosed();
    });
}
