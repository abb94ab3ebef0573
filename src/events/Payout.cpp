/*
 * Shows rewards: flying coins and gems, rising amounts, bursts, stamps, bars and red notes. The
 * passing effects hang from an object made by Above, which destroys itself after a set time, so
 * callers have nothing to tidy up. Motions run on the real clock, not the game's. FlyToPurse also
 * works with the top bar, which Catching raises for the length of the flight.
 */
#include "events/Payout.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "engine/stage/Drawing.h"
#include "engine/store/Chance.h"
#include "ui/bar/TopBarMap.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Motions.h"

namespace {
constexpr const char* kConfetti = "FallingConfetti";
constexpr int kHandful = 8;
constexpr float kFlight = 0.7f;

// Makes an object above everything, which stays for so many seconds.
Object& Above(const Object& at, float seconds) {
    // Hangs from the canvas and not from the object it starts at, so it outlasts a popup that
    // closes meanwhile. The place is copied once and not followed. Needs a live scene.
    Object& place = SceneHandle::live->canvasParent->AddChild("Payout");
    place.drawOrder = Layer::OverLesson;
    place.SetCanvasPosition(at.CanvasPosition());
    Tween::Wait(place, seconds).Real().Then([&place] { place.Destroy(); });
    return place;
}

Object& Burst(const Object& at, const Effect& effect) {
    // A particle born at the very end may still live its longest: 2 seconds of sowing and lives of
    // up to 3 need 5.
    auto& particles = Above(at, effect.seconds + effect.life.to).Add<Particles>(effect);
    particles.clock = Clock::Real;
    return particles.object;
}

// Keeps a part of the top bar above the popup's shade until the last coin or gem has landed there.
class Catching final : public Component {
public:
    void For(float seconds) {
        // A draw order without a waiting StepBack was set by someone else. One with it comes from
        // an earlier flight, which may be prolonged.
        const bool isInLesson = object.drawOrder && !IsWaiting(&Catching::StepBack);
        if (isInLesson) return;  // the lesson shows this part, and puts it back itself
        if (!object.drawOrder) object.alpha = 0.3f;
        Tween::FadeAll(object, 1, 0.2f).Real();
        object.drawOrder = Layer::OverLesson;
        // If a second flight begins 1 second after the first, the old timer would lower the bar at
        // 2.2 seconds instead of 3.2.
        Cancel(&Catching::StepBack);
        After(seconds, &Catching::StepBack, Clock::Real);
    }

private:
    void StepBack() { object.drawOrder.reset(); }
};
}  // namespace

std::string_view Payout::IconOf(Money money) {
    return money == Money::Coins ? "interface/icons/coin" : "interface/icons/gem";
}

void Payout::FlyToPurse(const Object& from, Money money, int amount) {
    if (amount <= 0 || !TopBarMap::instance) return;
    TopBarMap& bar = *TopBarMap::instance;
    const bool areCoins = money == Money::Coins;
    Object& purse = areCoins ? *bar.imgCoin : *bar.imgGem;
    bar.ShowWithout(areCoins ? amount : 0, areCoins ? 0 : amount);
    purse.Parent()->GetOrAdd<Catching>().For(2.2f);
    // The eighth piece starts at 0.49 seconds and lands at 1.19, before the handful goes at 1.5
    // and the bar steps back at 2.2. A larger kHandful or longer delays must keep within these
    // times.
    Object& handful = Above(from, 1.5f);
    const Vec2 start = from.CanvasPosition();
    // 500 coins fly as 8 pieces, 3 gems as 3.
    for (int i = 0; i < std::min(amount, kHandful); ++i) {
        Object& piece = handful.AddChild();
        piece.rect = Rect::Around({}, {52, 52});
        piece.scale = {};
        // The pieces are drawn above everything and would otherwise take touches meant for what
        // lies below.
        piece.Add<Image>(IconOf(money)).catchesTouch = false;
        const float delay = 0.07f * static_cast<float>(i);
        const Vec2 scattered = start + Vec2{Chance::Range(-90.0f, 90.0f), Chance::Range(-20.0f, 70.0f)};
        Tween::Scale(piece, 1, 0.25f).As(Ease::OutBack).Delay(delay).Real();
        // All flights last equally long, so the first piece to start is the first to land, and it
        // alone updates the bar's numbers.
        Tween::Path(piece, {start, scattered, purse.CanvasPosition()}, kFlight)
            .As(Ease::InQuad)
            .Delay(delay)
            .Real()
            .Then([&piece, &purse, &bar, money, isFirst = i == 0] {
                piece.Hide();
                Bump(purse);
                if (!isFirst) return;  // one sound is enough for all coins
                bar.updateCoinGem();
                if (money == Money::Coins) SoundManager::Play("coins_counted");
                else SoundManager::Sound_CollectGem();
            });
    }
}

void Payout::Float(const Object& from, Money money, int amount, float rise) {
    Object& label = Above(from, 0.9f);
    Drawing::Build("screens/reward-float", label);
    label["Float/imgReward"].GetOrAdd<Image>().Show(IconOf(money));
    label["Float/txtReward"].GetOrAdd<Text>().Show(fmt::format("x{}", amount));
    Tween::MoveBy(label, {0, rise}, 0.7f).Real();
    // Gone from sight at 0.85 seconds, just before the label is destroyed at 0.9.
    Tween::FadeAll(label, 0, 0.25f).Delay(0.6f).Real();
}

void Payout::Stars(const Object& at) { Burst(at, Bursts::kStars); }
// SweepConfetti finds the falling confetti by this name.
void Payout::Confetti(const Object& at) { Burst(at, Bursts::kConfetti).name = kConfetti; }

void Payout::SweepConfetti() {
    if (!SceneHandle::live || !SceneHandle::live->canvasParent) return;
    for (const auto& thing : SceneHandle::live->canvasParent->Everything())
        if (thing->name == kConfetti) Tween::FadeAll(*thing, 0, 0.2f).Real();
}

void Payout::ShowCount(Object& bar, int count, int needed) {
    // A needed count of 0 is divided as 1. 1 of 20 fills 0.15 instead of 0.05, 12 of 20 fills 0.6,
    // and 25 of 20 stops at 1 while the words still say 25/20.
    const float part = static_cast<float>(count) / static_cast<float>(std::max(needed, 1));
    bar["process"].GetOrAdd<Image>().fill = count > 0 ? std::clamp(part, 0.15f, 1.0f) : 0;  // never less than its ends
    bar["txtProcess"].GetOrAdd<Text>().Show(std::to_string(count) + "/" + std::to_string(needed));
}

void Payout::Stamp(Object& stamp) {
    // The scale it has now is the one it lands in, so the stamp must be at its resting size when
    // this is called.
    const Vec2 size = std::exchange(stamp.scale, stamp.scale * 2.2f);
    stamp.alpha = 0;
    Tween::FadeAll(stamp, 1, 0.12f).Real();
    Tween::Scale(stamp, size, 0.16f).As(Ease::InCubic).Real().Then([&stamp] {
        SoundManager::Play("closed_sign");
        Tween::ShakePlace(stamp, 4, 4, 0.2f).Real();
    });
}

void Payout::ShowNote(Object& note, int waiting) {
    // Pops up only when it was hidden; a note already in view just changes its number. This has to
    // be asked before Show below.
    if (waiting > 0 && !note.IsShown()) {
        note.scale = {};
        Tween::Scale(note, 1, 0.4f).As(Ease::OutBack).Real();
    }
    note.Show(waiting > 0);
    note.GetBelow<Text>()->Show(waiting);
}
