/*
 * Send serves the order and books its price at once; the flight only shows it. A container beside
 * the button holds the treat, its sparkles and the final burst, so removing it clears them all.
 * Flight and burst run on the real clock and go on while the game's time stands still.
 */
#include "boosters/MoveFoodCupCake.h"

#include "core/screen/Layer.h"
#include "engine/picture/Image.h"
#include "engine/time/Tween.h"
#include "level/FlyingCoins.h"
#include "level/PlayerController.h"
#include "level/PlusCoin.h"
#include "level/Tonight.h"
#include "ui/effects/Bursts.h"

namespace {
constexpr float kFlight = 0.5f;
// Also the longest life of a sweet in the burst. Arrive removes the container after this time, so
// a shorter one would cut the burst off.
constexpr float kFades = 1;      // seconds that the burst takes
constexpr Vec2 kHands{-30, 40};  // seen from the guest

// clang-format off
const Effect kTrail{
    .pictures = {"fx/sparkle"}, .colours = {{255, 255, 255}, {255, 226, 92}, {255, 170, 215}},
    .count = 2, .area = {36, 36}, .life = {0.3f, 0.55f}, .gravity = {0, -260},
    .spin = {-120, 120}, .size = {0.5f, 1}, .sizes = {{0, 1}, {1, 0}}};
const Effect kSweets{
    .pictures = {"fx/sweet", "fx/sweet-mint", "fx/sweet-lemon", "parts/heart"},
    .count = 16, .area = {30, 30}, .life = {0.7f, kFades}, .speed = {420, 820}, .spread = 220, .gravity = {0, -1100}, .air = 2,
    .turn = {-40, 40}, .spin = {-240, 240}, .size = {0.45f, 0.8f}, .sizes = {{0, 0.3f}, {0.12f, 1.1f}, {0.7f, 1}, {1, 0}}};
// clang-format on

void Scatter(Object& sky, Vec2 at, const Effect& effect) {
    // Each burst gets a place of its own, so the sparkles stay behind while the treat flies on.
    Object& place = sky.AddChild();
    place.position = at;
    auto& pieces = place.Add<Particles>(effect);
    pieces.clock = Clock::Real;
}
}  // namespace

void MoveFoodCupCake::Send(Treat treat, Object& button, PlayerController& guest, float later) {
    // Comes first, as the flying coins, the sign on arrival and the evening's earnings all use
    // this price.
    const int price = guest.CompleteOder(later);
    Object& sky = button.Parent()->AddChild("Parent");
    sky.drawOrder = Layer::OverLesson;
    Object& thing = sky.AddChild("Treat");
    thing.SetCanvasPosition(button.CanvasPosition());
    thing.rect = Rect::Around({}, {96, 96});
    thing.scale = {0.5f, 0.5f};
    const char* picture = treat == food_candy ? "interface/icons/lollipop" : "interface/icons/groceries";
    thing.Add<Image>(picture).catchesTouch = false;
    thing.Add<MoveFoodCupCake>(treat, price)._target = guest.object;
    thing.Add<FlyingCoins>(price);
    Tonight::Earn(price);
}

// The treat flies along the bar and down to its guest, past the neighbours' orders.
void MoveFoodCupCake::OnStart() {
    const Vec2 from = object.CanvasPosition();
    // If the guest has gone, the path ends where it starts, and the treat bursts on the spot.
    const Vec2 to = _target ? _target->CanvasPosition() + kHands : from;
    // Takes a share of the way across and a share of the way down. For a guest 200 to the right
    // and 300 below, bend(0.55, 0) is 110 across at the button's height, and bend(1, 0.4) is 120
    // below it, right above the guest.
    const auto bend = [&](float aside, float down) { return from + (to - from) * Vec2{aside, down}; };
    Tween::Path(object, {bend(0.55f, 0), bend(0.96f, 0.05f), bend(1, 0.4f), to}, kFlight)
        .As(Ease::InOutSine)
        .Real()
        .Then([this] { Arrive(); });
    Tween::Scale(object, 1.25f, kFlight / 2).As(Ease::OutBack).Real();
    if (treat_ == food_candy) Tween::Turn(object, -360, kFlight).Real();
    else Tween::ShakeTurn(object, 16, 2, kFlight).Real();
    Every(0, 0.03f, &MoveFoodCupCake::LeaveSparkle, Clock::Real);
}

void MoveFoodCupCake::LeaveSparkle() { Scatter(*object.Parent(), object.position, kTrail); }

void MoveFoodCupCake::Arrive() {
    // The treat's object lives on until the burst is over, and would go on leaving sparkles.
    Cancel(&MoveFoodCupCake::LeaveSparkle);
    object.Remove(*object.Get<FlyingCoins>());
    // The guest may have left during the flight; then only the burst is shown.
    if (_target) {
        PlusCoin::Rise(price_, *_target);
        _target->Get<PlayerController>()->TickOffOrder();
    }
    Scatter(*object.Parent(), object.position, treat_ == food_candy ? kSweets : Bursts::kStars);
    Tween::Scales(object, {{{1.6f, 1.6f}, 0.08f}, {{}, 0.22f, Ease::InBack}}, Clock::Real);
    After(
        kFades, [this] { object.Parent()->Destroy(); }, Clock::Real);
}
