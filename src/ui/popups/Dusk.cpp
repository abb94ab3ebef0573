#include "ui/popups/Dusk.h"

#include <algorithm>
#include <utility>

#include "engine/picture/Image.h"
#include "engine/time/Tween.h"
#include "engine/touch/Touch.h"
#include "ui/popups/PopupMotion.h"

namespace {
constexpr float kLasts = 0.35f;    // seconds that the shade stays dark: another popup may follow
constexpr float kUnseen = 0.001f;  // with no alpha at all the shade would let taps through
constexpr float kFingertip = 120;

Ref<Object>& Left() {
    static Ref<Object> left;
    return left;
}

// Removes the last popup's shade, and returns how dark it still was, from 0 to 1. The caller's shade goes on from
// there.
float Take() {
    const Ref<Object> left = std::exchange(Left(), {});
    if (!left) return 0;
    const float dark = left->alpha;
    left->Destroy();
    return dark;
}
}  // namespace

void Dusk::Spread(Object& shade, float wait) {
    constexpr float kHalf = 0.6f;
    const float already = Take();
    Tween::Stop(shade);
    shade.Show();
    shade.alpha = std::max(already, kUnseen);
    const auto toTheEnd = [&shade] { Tween::FadeAll(shade, 1, PopupMotion::timeFade).Real(); };
    if (already > 0 || wait == 0) return toTheEnd();
    Tween::FadeAll(shade, kHalf, wait).Real().Then(toTheEnd);
}

void Dusk::Fall(Object& shade) {
    Tween::Stop(shade);
    const float dark = std::exchange(shade.alpha, kUnseen);
    Object& popup = *shade.Parent();
    const Image* drawn = shade.GetBelow<Image>();
    if (!popup.Parent() || !drawn || !drawn->Shown()) return;

    Take();
    Object& dusk = popup.Parent()->AddChild();
    Left() = dusk;
    dusk.SetIndex(popup.Index());  // the dusk lies behind the panel, which still shrinks
    dusk.drawOrder = popup.drawOrder;
    dusk.hold = shade.hold;
    dusk.rect = drawn->object.rect;
    dusk.alpha = dark;
    dusk.Add<Image>(drawn->Shown()->name).catchesTouch = false;
    // Takes the second tap of a double tap, which was meant for the popup, and not for what lies behind it.
    Object& tapped = dusk.AddChild();
    tapped.rect = Rect::Around({}, {kFingertip, kFingertip});
    tapped.SetCanvasPosition(Touches::LastPress());
    tapped.Add<Area>();
    Tween::FadeAll(dusk, 0, kLasts).As(Ease::InCubic).Real().Then([&dusk] { dusk.Destroy(); });
}
