#include "lessons/RingAndHand.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "core/sound/SoundManager.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "engine/time/Time.h"
#include "lessons/Outline.h"

namespace {
constexpr float kTapsEvery = 0.9f;
constexpr float kQuickTap = 0.25f;  // part of kTapsEvery between two taps that belong together
constexpr float kJump = 0.35f;      // seconds
constexpr float kPopsUp = 0.6f;     // seconds after which a button that pops up has got its shape
constexpr Vec2 kArm{0.44f, -0.9f};  // the direction from which the hand comes
constexpr float kReach = 150;       // how far the hand and its sleeve reach to the side
constexpr float kLength = 190;      // how far the hand and its sleeve reach down
constexpr float kLying = 72;        // degrees by which the hand turns where there is no room below
constexpr float kRing = 100;        // radius, as drawn
}  // namespace

std::optional<Rect> CaptionOf(const Object& thing) {
    for (const auto& part : thing.Everything()) {
        auto* words = part->IsShown() ? part->Get<Text>() : nullptr;
        if (!words) continue;
        const Rect caption = Rect::Around(Covers(*part).Middle(), words->Size());
        if (caption.Top() < Covers(thing).Middle().y) return caption;
    }
    return std::nullopt;
}

RingAndHand::RingAndHand(Object& spot, Object& ring, Object& longRing, Object& hand)
    : spot_(spot), hand_(hand), ring_(ring.Add<CircleTutorial>()), longRing_(longRing.Add<CircleTutorial>()) {
    if (auto* image = ring.Get<Image>()) image->fillFrom = Image::FillFrom::Clock;
}

void RingAndHand::PointAt(Object& thing, const LessonPanel& panel) {
    tapsTwice_ = panel.step.tapsTwice;
    thing_ = thing;
    since_ = Time::real;
    const bool isLong = panel.isFramed || IsLong(Covers(thing)) || CaptionOf(thing);  // a circle would cut through it
    CircleTutorial& ring = isLong ? *longRing_ : *ring_;
    ring.hand = panel.step.hasHand ? hand_ : nullptr;
    ring.object.Show();
    spot_->Show(!isLong);
}

void RingAndHand::Hide() {
    thing_ = nullptr;
    for (Object* part : {hand_.Get(), spot_.Get(), &ring_->object, &longRing_->object}) part->Hide();
}

void RingAndHand::Follow(const Cost& cost) {
    const Rect around = Covers(*thing_);
    // A button that was still popping up has only now got its shape.
    if (!IsLongRing() && IsLong(around) && Time::real - since_ < kPopsUp) {
        longRing_->hand = ring_->hand;
        longRing_->object.Show();
        ring_->object.Hide();
        spot_->Hide();
    }
    PlaceRings(around);
    PlaceHand(around, cost);
}

void RingAndHand::Jump() {
    if (!thing_ || Time::real - jumped_ < kJump) return;
    jumped_ = Time::real;
    SoundManager::Play("refused");
}

bool RingAndHand::Holds(Vec2 at) const {
    const Rect thing = Covers(*thing_);
    return (IsLongRing() ? FrameAround(thing, 1) : RingAround(thing, 1)).Holds(at);
}

// From 0 to 1 and back, as the hand taps.
float RingAndHand::Beat() const {
    auto beat = static_cast<float>(std::fmod(Time::real - since_, kTapsEvery) / kTapsEvery);
    if (tapsTwice_) beat = beat < kQuickTap ? beat / kQuickTap : (beat - kQuickTap) / (1 - kQuickTap);
    return std::sin(beat * std::numbers::pi_v<float>);
}

// The hand jumps twice, the second time lower.
float RingAndHand::Height() const {
    const auto passed = static_cast<float>((Time::real - jumped_) / kJump);
    return passed < 1 ? std::abs(std::sin(2 * passed * std::numbers::pi_v<float>)) * (1 - passed) : 0;
}

void RingAndHand::PlaceRings(const Rect& around) const {
    constexpr Vec2 kJumps{20, 14};
    const float height = Height();
    const float swell = 1 + 0.05f * Beat() + 0.3f * height;
    const Rect ring = RingAround(around, swell);
    for (Object* light : {spot_.Get(), &ring_->object}) {
        light->SetCanvasPosition(ring.Middle());
        light->scale = Vec2{ring.width, ring.height} * (0.5f / kRing);
    }
    longRing_->object.SetCanvasPosition(around.Middle());
    const Rect framed = CaptionOf(*thing_) ? Grown(around, {8, 14}) : around;
    longRing_->object.rect = Placed(Grown(FrameAround(framed, swell), kJumps * height), around.Middle() * -1, 1);
}

// The hand stays on the screen and off the cook's words: it may have to lie down, or come from the other side.
void RingAndHand::PlaceHand(const Rect& around, const Cost& cost) const {
    const Vec2 middle = around.Middle();
    const Rect upright{0, -kLength, kReach, kLength};
    const Rect lying{around.width / 3, -50, kLength, 130};
    const auto hidden = [&](const Rect& hand, float from) {
        const Rect covers = Placed(hand, middle, from);
        return cost(covers) + 2 * (hand.width * hand.height - Overlap(covers, Screen()));
    };
    const auto least = [&](const Rect& hand) { return std::min(hidden(hand, 1), hidden(hand, -1)); };
    const bool lies = least(lying) + 50 * kReach < least(upright);
    const Rect& hand = lies ? lying : upright;
    const float side = hidden(hand, -1) + kReach < hidden(hand, 1) ? -1.0f : 1.0f;
    const Vec2 arm = lies ? Vec2{1, 0} : kArm;
    // The fingertip lies beside the middle of the thing, and on a long button beside its words.
    const Vec2 rim = IsLongRing() ? Vec2{around.width / 2 - 14, std::min(around.height / 3, 64.0f)}
                                  : Vec2{around.width / 3, std::min(around.height / 4, 24.0f)};
    hand_->scale = {side, 1};
    const bool isAtTop = middle.y + kReach > Screen().Top();  // the sleeve keeps below the finger
    hand_->turn = lies ? side * (isAtTop ? kLying / 2 : kLying) : 0;
    const float away = (lies ? rim.x : rim.y) + 22 * Beat() + 60 * Height();
    hand_->SetCanvasPosition(middle + Vec2{side * arm.x, arm.y} * away);
}
