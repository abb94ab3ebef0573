/*
 * Plays the unwrapping of a present as one timed sequence. Reveal stops what is still running,
 * brings the view closer and starts OpenBox, which darkens the room, shakes the box, bursts it and
 * raises a flash. Once that flash is full, ShowPiece swaps the present for the new piece, and the
 * layers fade. The end of OpenBox hides the whole object and announces unveiled, so listeners hear
 * of the piece after it has been seen.
 */
#include "decoration/OpenDecorateDone.h"

#include "core/sound/SoundManager.h"
#include "decoration/ClickDecorate.h"
#include "decoration/DecorateNews.h"
#include "decoration/DiningRoom.h"
#include "engine/time/Tween.h"

namespace {
void FadeIn(Object& shade, float seconds) {
    shade.Show();
    shade.alpha = 0;
    Tween::FadeAll(shade, 1, seconds);
}

void GrowFrom(float size, Object& thing, float seconds) {
    thing.Show();
    thing.scale = {size, size};
    Tween::Scale(thing, 1, seconds).As(Ease::OutBack);
}
}  // namespace

// Until the piece has been seen, the dark shade catches all taps, also while it fades. Then the next present can be
// unwrapped.
void OpenDecorateDone::Reveal(ClickDecorate& spot) {
    // A sequence left over from an earlier present would go on waiting, and then hide the object
    // in the middle of this one.
    StopTasks();
    object.Show();
    spot.Room().ComeCloser(spot.object);
    OpenBox(spot);
}

Task OpenDecorateDone::OpenBox(ClickDecorate& spot) {
    // The same objects serve each present, so whatever the last run or a stopped one left visible
    // has to go first.
    for (const Ref<Object>& later : {upPoin, boxBig, imgFadeOut, confetti}) later->Hide();
    boxSmall->Show("decoration/present");
    GrowFrom(0, *lightPoin, 0.5f);
    FadeIn(*imgFadeIn, 0.2f);
    co_await Seconds(0.2f);

    Object& box = boxSmall->object;
    GrowFrom(0.4f, *boxBig, 0.3f);
    // A shake lasts 1 s but the next follows after 0.58 s, so two overlap for 0.42 s; the three
    // together take 1.74 s before the box is squeezed.
    constexpr float kStirs = 0.58f, kDiesAway = 1;
    for (const float strength : {8.0f, 15.0f, 24.0f}) {  // each shake is stronger, and begins before the last one ends
        Tween::ShakePlace(box, strength, 7, kDiesAway);
        Tween::ShakeTurn(box, strength / 2, 5, kDiesAway);
        co_await Seconds(kStirs);
    }
    Tween::Scales(box, {{{1.12f, 0.82f}, 0.17f, Ease::InOutSine}, {{0.94f, 1.12f}, 0.08f}}, Clock::Game);
    co_await Seconds(0.25f);

    boxSmall->Show("decoration/present-open");
    confetti->Show();
    Tween::Scales(box, {{{1.2f, 1.2f}, 0.3f}, {{1, 1}, 0.1f}}, Clock::Game);
    co_await Seconds(0.4f);

    FadeIn(*imgFadeOut, 0.15f);
    // As long as the fade before it: the box disappears and the piece takes its place only when
    // the flash is complete.
    co_await Seconds(0.15f);

    for (const Ref<Object>& done : {boxBig, lightPoin}) done->Hide();
    ShowPiece(spot);
    Tween::FadeAll(*imgFadeOut, 0, 2).As(Ease::OutQuart);
    Tween::FadeAll(*imgFadeIn, 0, 0.6f);
    constexpr float kIsOnShow = 1.2f;  // seconds
    co_await Seconds(kIsOnShow);
    imgFadeIn->Hide();
    // The remaining 0.8 s let the two-second fade of the flash run out before everything is
    // hidden.
    co_await Seconds(2 - kIsOnShow);
    object.Hide();
    DecorateNews::unveiled();
    if (!DecorateNews::isTutorial) spot.Room().StepBack();
}

void OpenDecorateDone::ShowPiece(ClickDecorate& spot) {
    spot.isWrapped = false;
    spot.RefeshItem();
    spot.Appear();
    SoundManager::Sound_Buy_Decorate();
    const bool isBig = spot._type == Decorate_Type::Flower || spot._type == Decorate_Type::Table;
    upPoin->SetCanvasPosition(spot.object.CanvasPosition());
    upPoin->scale = spot.object.scale * (isBig ? 1.15f : 1.0f);
    upPoin->alpha = 1;
    upPoin->Show();
    Tween::MoveBy(*upPoin, {0, 36}, 2);
    // The mark is gone after 1.3 s while its rise is timed for 2 s, so it fades in motion and
    // isn't seen to stop.
    Tween::FadeAll(*upPoin, 0, 0.3f).Delay(1);
}
