/*
 * Gives single objects a short motion, a fade or a limited lifetime. The components begin in
 * OnStart or OnEnable, while the static and free functions work on the object passed in. Tweens
 * and timers go on after these calls have returned, so whatever has to come last hangs on Then or
 * After.
 */
#include "reserve/ScreenEffects.h"

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "engine/stage/Graphic.h"
#include "engine/stage/Object.h"

void BrisalAnimation::AnimationRun() {
    Tween::ScalesForever(object, {{{0.98f, 1.03f}, 0.6f}, {{1.02f, 0.98f}, 0.6f}}, Clock::Game);
}

namespace {
void SlideIn(Object& g, float seconds) {
    Tween::MoveX(g, 0, seconds).As(Ease::OutCubic).Then([&g] {
        // The squeeze changes the width alone; the height is read when the slide has ended and is
        // kept.
        Tween::Scales(g, {{{0.98f, g.scale.y}, 0.2f}, {{1, g.scale.y}, 0.2f}}, Clock::Game);
    });
}
}  // namespace

// The second argument isn't used here or in MoveXToCenter: both slide to x = 0 and differ only in
// time, 0.4 against 0.3 seconds.
void BrisalAnimation::MoveX(Object& g, float) { SlideIn(g, 0.4f); }
void BrisalAnimation::MoveXToCenter(Object& g, float) { SlideIn(g, 0.3f); }

void FadeDown::OnStart() {
    Graphic* cover = object.Picture();
    if (!cover) return;
    Tween::Fade(object, 0.5f, 0.05f).Then([this, cover] {
        // Touches are let through only after the second fade, so the cover blocks them for about
        // 0.6 seconds.
        Tween::Fade(object, 0, 0.55f).Then([cover] { cover->catchesTouch = false; });
    });
}

void FadeImage::OnSetAlphaImage(Object& img, float alpha) {
    if (Graphic* graphic = img.Picture()) graphic->colour.a = Colour{}.Faded(alpha).a;
}

void FadeImage::OnStart() {
    OnSetAlphaImage(object, 0.6f);
    Tween::Fade(object, 1, 0.4f);
}

void ZoomImage::OnEnable() {
    Tween::Scales(object, {{{1.05f, 1.05f}, 0.25f, Ease::InBack}, {{1, 1}, 0.25f, Ease::OutBack}}, Clock::Game);
}

// The comparison is strict: a canvas exactly twice as wide as high doesn't count.
bool IsIPhoneX() { return Canvas::width > 2 * Canvas::kHeight; }

void ScaleController::OnStart() {
    if (!GameSetting.ScreenIpad()) {
        object.scale = {1, 1};
        return;
    }
    object.scale = {0.8f, 0.8f};
    if (boostItem) boostItem->position = {126, 105};
    if (btnPause) btnPause->scale = {0.8f, 0.8f};
    if (topbar) topbar->position = {-46, 100};
}

void DeActiveByTime::OnEnable() {
    // An earlier wait is dropped, so that each enabling counts the full time again.
    Cancel(&DeActiveByTime::Hide);
    After(time, &DeActiveByTime::Hide, Clock::Real);
}
void DeActiveByTime::Hide() { object.Hide(); }

void DestroyObjectByTime::OnEnable() {
    Cancel(&DestroyObjectByTime::Destroy);
    After(time, &DestroyObjectByTime::Destroy, Clock::Real);
}
void DestroyObjectByTime::Destroy() { object.Destroy(); }

void closePopupNoads(Object& popup) {
    SoundManager::SoundButtonClosed();
    Tween::Scale(popup, 0, 0.2f).As(Ease::InBack).Real().Then([&popup] { popup.Destroy(); });
}

void DestroyEffectBuy::OnStart() {
    Tween::Scale(object, 1, 2).Real().Then([this] { object.Destroy(); });
}

void CloseGame::OnStart() {
    const bool isTablet = GameSetting.ScreenIpad();
    object.position = {436, isTablet ? 300.0f : 250.0f};
    Tween::MoveY(object, isTablet ? 200 : 100, 0.5f).Real();
}

void UICameraHandle::OnCreate() {
    // The first handle stays in charge; a later one destroys itself and leaves Instance alone.
    if (Instance) return object.Destroy();
    Instance = *this;
}
