#include "decoration/OpenDecorateDone.h"

#include "core/sound/SoundManager.h"
#include "decoration/ClickDecorate.h"
#include "decoration/DecorateNews.h"
#include "engine/time/Tween.h"
#include "ui/effects/Bursts.h"

namespace {
constexpr Vec2 kOnShow{0, 140};
constexpr float kLarge = 1.8f;
constexpr float kIsOnShow = 0.8f;  // seconds
constexpr float kWayHome = 0.4f;
}  // namespace

// The dark, and then the flash, keep fingers off until the piece stands. From then on the next present may be opened.
void OpenDecorateDone::Reveal(ClickDecorate& spot) {
    StopTasks();
    object.Show();
    OpenBox(spot);
}

Task OpenDecorateDone::OpenBox(ClickDecorate& spot) {
    for (const Ref<Object>& later : {upPoin, boxBig, imgFadeOut, confetti}) later->Hide();
    boxSmall->Show("decoration/present");
    lightPoin->Show();
    imgFadeIn->Show();
    imgFadeIn->alpha = 0;
    Tween::FadeAll(*imgFadeIn, 1, 0.2f);
    co_await Seconds(0.2f);

    Object& box = boxSmall->object;
    boxBig->Show();
    boxBig->scale = {0.4f, 0.4f};
    Tween::Scale(*boxBig, 1, 0.3f).As(Ease::OutBack);
    Tween::ShakePlace(box, 20, 12, 2);
    Tween::ShakeTurn(box, 8, 9, 2);
    co_await Seconds(2);

    boxSmall->Show("decoration/present-open");
    confetti->Show();
    Tween::Scales(box, {{{1.2f, 1.2f}, 0.3f}, {{1, 1}, 0.1f}}, Clock::Game);
    co_await Seconds(0.4f);

    imgFadeOut->Show();
    imgFadeOut->alpha = 0;
    Tween::FadeAll(*imgFadeOut, 1, 0.1f);
    co_await Seconds(0.1f);

    for (const Ref<Object>& done : {boxBig, lightPoin, imgFadeIn}) done->Hide();
    ShowPiece(spot);
    Tween::FadeAll(*imgFadeOut, 0, 2).As(Ease::OutQuart);
    imgFadeOut->Picture()->catchesTouch = true;
    co_await Seconds(kIsOnShow + kWayHome);
    Land(spot);
    imgFadeOut->Picture()->catchesTouch = false;
    co_await Seconds(2 - kIsOnShow - kWayHome);
    object.Hide();
    DecorateNews::unveiled();
}

// Large first, so that one sees what it is; then it flies to its place.
void OpenDecorateDone::ShowPiece(ClickDecorate& spot) {
    spot.isWrapped = false;
    spot.RefeshItem();
    PlaySoundOf(&SoundManager::Sound_Buy_Decorate);
    Object& piece = spot.picture->object;
    Tween::Stop(piece, Tween::Size);  // it doesn't stir before it has its place
    const Vec2 home = piece.position;
    piece.drawOrder = object.drawOrder;
    piece.SetCanvasPosition(kOnShow);
    piece.scale = {kLarge, kLarge};
    piece.alpha = 0;
    Tween::FadeAll(piece, 1, 0.3f);
    Tween::Move(piece, home, kWayHome).As(Ease::InCubic).Delay(kIsOnShow);
    Tween::Scale(piece, 1, kWayHome).As(Ease::InCubic).Delay(kIsOnShow);
}

void OpenDecorateDone::Land(ClickDecorate& spot) {
    spot.picture->object.drawOrder.reset();
    spot.Hop();
    Scatter(spot.object, Bursts::kStars);
    const bool isBig = spot._type == Decorate_Type::Flower || spot._type == Decorate_Type::Table;
    upPoin->SetCanvasPosition(spot.object.CanvasPosition());
    upPoin->scale = isBig ? Vec2{1.15f, 1.15f} : Vec2{1, 1};
    upPoin->alpha = 1;
    upPoin->Show();
    Tween::MoveBy(*upPoin, {0, 36}, 2);
    Tween::FadeAll(*upPoin, 0, 0.3f).Delay(0.5f);
}
