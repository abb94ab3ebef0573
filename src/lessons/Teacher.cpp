#include "lessons/Teacher.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <limits>
#include <numbers>
#include <utility>

#include "engine/picture/Figure.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "engine/time/Time.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "engine/touch/Touch.h"
#include "events/Payout.h"
#include "lessons/CircleTutorial.h"
#include "lessons/NearMiss.h"
#include "lessons/Outline.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"
#include "ui/localisation/TranslatedText.h"

namespace {
constexpr float kReadsAtLeast = 0.6f;  // seconds: whoever taps wildly shall see that somebody speaks
constexpr float kStopsCooking = 2;     // … and whoever was cooking until now shall read what he says
constexpr float kDoubleTap = 0.3f;     // the second one wasn't meant for what has just come up
constexpr Vec2 kFinger{110, 80};
constexpr int kLines = 3;
constexpr float kTapsEvery = 0.9f;
constexpr float kQuickTap = 0.25f;  // of that time, between two taps that belong together
constexpr Vec2 kArm{0.44f, -0.9f};  // the way that the hand comes from
constexpr float kReach = 150;       // how far it and its sleeve reach to the side
constexpr float kLength = 190;      // and down
constexpr float kLying = 72;        // degrees by which it turns where there is no room below
constexpr float kRing = 100;        // radius, as drawn
constexpr float kPaperRim = 8;      // of its picture, outside of its line
constexpr Vec2 kOk{148, 84}, kSkip{172, 68}, kAnswers{408, 84};
constexpr float kKitchen = -27;                    // its upper edge, below the counter's top
constexpr Rect kAboveCounter{-200, 64, 400, 400};  // of a guest, seen from the hips

// The words below a button.
std::optional<Rect> CaptionOf(const Object& thing) {
    for (const auto& part : thing.Everything()) {
        auto* words = part->IsShown() ? part->Get<Text>() : nullptr;
        if (!words) continue;
        const Rect caption = Rect::Around(Covers(*part).Middle(), words->Size());
        if (caption.Top() < Covers(thing).Middle().y) return caption;
    }
    return std::nullopt;
}

// Also who is only on the way there.
Rect AtCounter(const PlayerController& guest) {
    Rect covers = Covers(guest.object);
    if (guest._target) covers.left += guest._target->CanvasPosition().x - guest.object.CanvasPosition().x;
    return covers;
}
}  // namespace

void Teacher::OnCreate() {
    const auto part = [this](std::string_view name, Order order) {
        Object& found = object[name];
        found.drawOrder = order;
        found.Hide();
        return Ref<Object>(found);
    };
    dark_ = part("Dark", Dark);
    dark_->Add<EventTrigger>().triggers.push_back(
        {TouchKind::Click, [this](const Touch& touch) { TapNear(touch.at); }});
    spot_ = part("Spot", Dark);
    ring_ = part("Ring", Said)->Add<CircleTutorial>();
    longRing_ = part("LongRing", Said)->Add<CircleTutorial>();
    if (auto* ring = ring_->object.Get<Image>()) ring->fillFrom = Image::FillFrom::Clock;
    cook_ = part("Cook", Said);
    Object& window = (*cook_)["Window"];
    window.clips = true;
    window.rect = {-200, 0, 400, 400};
    figure_ = window["Teacher"];
    bubble_ = part("Bubble", Said);
    ok_ = (*bubble_)["btnOk"];
    skip_ = (*bubble_)["btnSkip"];
    roomForWords_ = (*bubble_)["txtLesson"].rect;
    hand_ = part("Hand", Said);
    cover_ = part("Cover", Said);
    (*cover_)["Screen"].Add<Button>([this] { GoOn(); });
}

// The cook comes up from behind the counter.
void Teacher::Enter() {
    cook_->Show();
    if (Tween::IsRunning(*figure_)) return;
    const float stands = figure_->position.y;
    figure_->position.y = stands - 360;
    Tween::MoveY(*figure_, stands, 0.45f).As(Ease::OutBack).Real();
}

void Teacher::Show(const Panel& panel) {
    PutBack();
    FallSilent();
    Payout::SweepConfetti();
    since_ = Time::real;
    finger_ = Rect::Around(Touches::LastPress(), kFinger);
    onward_ = panel.onward;
    Darken(panel.isDark ? Everywhere : InKitchen);
    cover_->Show(onward_ || !panel.isDark);
    ok_->Show(onward_ && panel.hasOk);
    if (answers_) answers_->Hide();
    answers_ = panel.answers;
    if (answers_) answers_->Show();
    skip_->Show(panel.hasSkip);
    bubble_->Show();
    Text* text = (*bubble_)["txtLesson"].Get<Text>();
    text->lines = isInColumn ? 2 * kLines : kLines;
    text->object.rect = roomForWords_;
    if (isInColumn) text->object.rect = Rect::Around({}, {Stand::kColumn, 2 * roomForWords_.height});
    Translate::SetTextItem(text, panel.words);
    if (!panel.said.empty()) {
        text->bestFit = true;
        text->Show(panel.said);
    }
    const Stand before = stand_;
    Light(panel);
    if (!cook_->IsShown() || stand_.Waist() != before.Waist()) Enter();
    Speak(panel.isSad);
}

// A kitchen that takes no taps doesn't look as if it did. From there the dark rises over the guests.
void Teacher::Darken(Shade shade) {
    constexpr float kFalls = 0.25f;
    const float top = shade == Everywhere ? Canvas::kHeight / 2 : kKitchen;
    const auto reachUpTo = [this](float height) { dark_->rect.height = height - dark_->rect.bottom; };
    if (dark_->IsShown()) {
        rising_.Stop();
        rising_ = Tween::Value(*this, dark_->rect.Top(), top, kFalls, reachUpTo).Real();
        return;
    }
    reachUpTo(top);
    const float deep = std::exchange(dark_->alpha, 0.0f);
    Tween::FadeAll(*dark_, deep, kFalls).Real();
    dark_->Show();
}

void Teacher::Light(const Panel& panel) {
    for (const Ref<Object>& thing : panel.lit)
        if (thing) Raise(*thing);
    unseen_ = panel.inTheWay;
    for (const Ref<Object>& thing : unseen_)
        if (thing) thing->alpha = 0;
    shown_ = panel.lit.empty() ? nullptr : panel.lit.front();
    FindPlace(true);
    if (!shown_) return;

    const Rect around = Covers(*shown_);
    const bool isLong = panel.isFramed || IsLong(around) || CaptionOf(*shown_);  // a circle would cut through it
    CircleTutorial& ring = isLong ? *longRing_ : *ring_;
    ring.hand = panel.hasHand ? hand_ : nullptr;
    ring.object.Show();
    spot_->Show(!isLong);
    Point(around);
}

void Teacher::Wait() {
    onward_ = nullptr;
    cover_->Show();
}

void Teacher::WaitInTheDark() {
    Wait();
    Darken(Everywhere);
}

void Teacher::WatchGuests() {
    Wait();
    FallSilent();
    Darken(InKitchen);
}

void Teacher::FallSilent() {
    shown_ = nullptr;
    for (Object* part : {bubble_.Get(), hand_.Get(), spot_.Get(), &ring_->object, &longRing_->object}) part->Hide();
}

void Teacher::Speak(bool isSad) {
    const bool isStillComing = Tween::IsRunning(*figure_);
    bubble_->scale = isStillComing ? Vec2{} : Vec2{0.8f, 0.8f};
    Tween::Scale(*bubble_, 1, 0.3f).As(Ease::OutBack).Delay(isStillComing ? 0.25f : 0).Real();
    if (auto* speaker = figure_->Get<Figure>()) {
        if (isSad) return speaker->Play("sulk+sad");
        speaker->Play("explain", Figure::Once);
        speaker->Then("idle+happy");
    }
}

// He stands where he hides least, and doesn't walk about for a trifle.
void Teacher::FindPlace(bool isAnew) {
    constexpr float kTrifle = 500;
    constexpr float kMedallionCosts = 30 * kTrifle;
    Stand best = stand_;
    float least = std::numeric_limits<float>::max();
    float plainer = 0;
    for (const Stand& stand : isAbovePanel ? Stand::AbovePanel()
                              : isInColumn ? Stand::InColumn()
                                           : Stand::All(hasCounter)) {
        const bool moves = cook_->IsShown() && stand.Waist() != stand_.Waist();
        const float cost = InTheWay(stand, true) + plainer + (moves ? 4 * kTrifle : 0) +
                           (stand.floor == Stand::Medallion ? kMedallionCosts : 0);
        plainer += kTrifle;
        if (cost >= least) continue;
        least = cost;
        best = stand;
    }
    // In the middle of a sentence he only makes way for what he shows.
    StandAt(isAnew || InTheWay(best, false) + kMedallionCosts < InTheWay(stand_, false) / 2 ? best : stand_);
}

Stand::Speech Teacher::Speech() const {
    const Vec2 text = (*bubble_)["txtLesson"].Get<Text>()->Size();
    if (answers_) return {text, kAnswers};
    return {text, ok_->IsShown() ? kOk : skip_->IsShown() ? kSkip : Vec2{}};
}

float Teacher::InTheWay(const Stand& stand, bool ofGuestsToo) const {
    constexpr float kLitCounts = 20, kShownCounts = 80, kFingerCounts = 400;
    const Stand::Speech speech = Speech();
    float sum = 0;
    for (const Raised& lit : raised_)
        if (lit.object) sum += kLitCounts * stand.Hides(Covers(*lit.object), speech);
    if (shown_) sum += kShownCounts * stand.Hides(Grown(Covers(*shown_), {16, 16}), speech);  // with its ring
    // Whoever taps on quickly shall not skip the rest.
    if (interrupts || (skip_->IsShown() && !ok_->IsShown()))
        sum += kFingerCounts * Overlap(stand.BubbleFor(speech).button, finger_);
    if (bystander) sum += stand.Hides(Covers(*bystander), speech);
    if (ofGuestsToo && GameManage::instance)
        for (const Ref<PlayerController>& guest : GameManage::instance->_List_Player)
            if (guest) sum += stand.Hides(AtCounter(*guest), speech);
    return sum;
}

// The bubble grows out of its tail.
void Teacher::StandAt(const Stand& stand) {
    stand_ = stand;
    cook_->SetCanvasPosition(stand.Waist());
    cook_->scale = {stand.CookSize(), stand.CookSize()};
    figure_->scale.x = stand.side * figure_->scale.y;
    for (const char* part : {"Medallion", "Sash"}) (*cook_)[part].Show(stand.Hangs());

    const Stand::Bubble at = stand.BubbleFor(Speech());
    bubble_->SetCanvasPosition(at.tail);
    Object& paper = (*bubble_)["Paper"];
    paper.position = {};
    paper.rect = Grown(Placed(at.paper, at.tail * -1, 1), {kPaperRim, kPaperRim});
    (*bubble_)["Tail"].turn = at.tailTurn;
    Object& text = (*bubble_)["txtLesson"];
    text.position = at.text - at.tail - text.rect.Middle();
    for (Object* button : {ok_.Get(), skip_.Get(), answers_.Get()})
        if (button) button->position = at.button.Middle() - at.tail;
}

void Teacher::OnFrame() {
    const bool isResized = std::exchange(screenWidth_, Canvas::width) != Canvas::width;
    if (isResized && cook_->IsShown()) FindPlace(true);
    if (!shown_) return;
    FindPlace(false);
    const Rect around = Covers(*shown_);
    // A button that was still popping up has only now got its shape.
    if (ring_->object.IsShown() && IsLong(around) && Time::real - since_ < kReadsAtLeast) {
        longRing_->hand = ring_->hand;
        longRing_->object.Show();
        ring_->object.Hide();
        spot_->Hide();
    }
    Point(around);
}

// What the player should be able to read meanwhile: the caption below a button, the numbers that are lit beside it,
// and the guests' orders.
float Teacher::UnderHand(const Rect& hand) const {
    constexpr float kCaptionCounts = 20, kOrderCounts = 4;
    const auto caption = CaptionOf(*shown_);
    float sum = caption ? kCaptionCounts * Overlap(hand, *caption) : 0;
    for (const Raised& lit : raised_) {
        const Rect label = lit.object && lit.object->GetBelow<Text>() ? Covers(*lit.object) : Rect{};
        if (label.height < kLength && Overlap(label, Covers(*shown_)) == 0) sum += kOrderCounts * Overlap(hand, label);
        const auto* guest = lit.object && lit.isGuest ? lit.object->GetAbove<PlayerController>() : nullptr;
        if (!guest || !guest->_OrderBanner || shown_->GetAbove<PlayerController>() == guest) continue;
        sum += kOrderCounts * Overlap(hand, Covers(*guest->_OrderBanner));
    }
    return sum;
}

// The ring, the light and the hand stay with what they show, wherever it moves.
void Teacher::Point(const Rect& around) {
    const Vec2 middle = around.Middle();
    auto beat = static_cast<float>(std::fmod(Time::real - since_, kTapsEvery) / kTapsEvery);
    if (tapsTwice) beat = beat < kQuickTap ? beat / kQuickTap : (beat - kQuickTap) / (1 - kQuickTap);
    const float tap = std::sin(beat * std::numbers::pi_v<float>);
    const float swell = 1 + 0.05f * tap;
    const Rect ring = RingAround(around, swell);
    for (Object* light : {spot_.Get(), &ring_->object}) {
        light->SetCanvasPosition(ring.Middle());
        light->scale = Vec2{ring.width, ring.height} * (0.5f / kRing);
    }
    longRing_->object.SetCanvasPosition(middle);
    const Rect framed = CaptionOf(*shown_) ? Grown(around, {8, 14}) : around;
    longRing_->object.rect = Placed(FrameAround(framed, swell), middle * -1, 1);

    // The hand stays on the screen and off the cook's words: it may have to lie down, or come from the other side.
    const Stand::Speech speech = Speech();
    constexpr float kWordCounts = 4;  // rather a sleeve off the screen than one on a letter
    const Rect upright{0, -kLength, kReach, kLength};
    const Rect lying{around.width / 3, -50, kLength, 130};
    const auto hidden = [&](const Rect& hand, float from) {
        const Rect covers = Placed(hand, middle, from);
        return kWordCounts * stand_.Hides(covers, speech) + UnderHand(covers) +
               2 * (hand.width * hand.height - Overlap(covers, Screen()));
    };
    const auto least = [&](const Rect& hand) { return std::min(hidden(hand, 1), hidden(hand, -1)); };
    const bool lies = least(lying) + 50 * kReach < least(upright);
    const Rect& hand = lies ? lying : upright;
    const float side = hidden(hand, -1) + kReach < hidden(hand, 1) ? -1.0f : 1.0f;
    const Vec2 arm = lies ? Vec2{1, 0} : kArm;
    // The finger leaves the middle free, and all the words on what is long.
    const Vec2 rim = longRing_->object.IsShown() ? Vec2{around.width / 2 - 14, std::min(around.height / 3, 64.0f)}
                                                 : Vec2{around.width / 3, std::min(around.height / 4, 24.0f)};
    hand_->scale = {side, 1};
    const bool isAtTop = middle.y + kReach > Screen().Top();  // the sleeve keeps below the finger
    hand_->turn = lies ? side * (isAtTop ? kLying / 2 : kLying) : 0;
    hand_->SetCanvasPosition(middle + Vec2{side * arm.x, arm.y} * ((lies ? rim.x : rim.y) + 22 * tap));
}

// At first only by the button: a tap that was meant for the kitchen shall close nothing unread.
bool Teacher::MayGoOn() const {
    const double shown = Time::real - since_;
    const Vec2 at = Touches::LastPress();
    if (ok_->IsShown() && Covers(*ok_).Holds(at)) return shown >= kDoubleTap;
    const bool isMeantForHim = !interrupts || (shown_ && IsInRing(at));
    return shown >= (isMeantForHim ? kReadsAtLeast : kStopsCooking);
}

// Where he asks for a tap on what he shows, another one is no answer.
void Teacher::GoOn() {
    if (!onward_ || !MayGoOn()) return;
    if (shown_ && !ok_->IsShown() && !IsInRing(Touches::LastPress())) return;
    std::exchange(onward_, nullptr)();
}

bool Teacher::IsInRing(Vec2 at) const {
    const Rect thing = Covers(*shown_);
    return (spot_->IsShown() ? RingAround(thing, 1) : FrameAround(thing, 1)).Holds(at);
}

// Whoever taps inside the ring means what it shows, even if the finger comes down beside it.
void Teacher::TapNear(Vec2 at) {
    constexpr int kCooksFinger = -1;
    if (!shown_ || !hand_->IsShown() || !IsInRing(at)) return;
    const std::optional<Vec2> meant = FeltNear(*shown_, at);
    if (!meant) return;
    Touches::Press(kCooksFinger, *meant);
    Touches::Release(kCooksFinger, *meant);
}

// When he comes back, it is from behind the counter, and not from where he spoke last.
void Teacher::OnDisable() {
    PutBack();
    if (cook_) cook_->Hide();  // he may be leaving for good
}

// A guest is lit with the order, down to the counter.
void Teacher::Raise(Object& thing) {
    if (std::ranges::count(raised_, &thing, [](const Raised& one) { return one.object.Get(); })) return;
    const auto* guest = thing.GetAbove<PlayerController>();
    const bool isGuest = guest && guest->body == &thing;
    if (guest && !isGuest) Raise(*guest->body);
    raised_.push_back({thing, thing.drawOrder, isGuest});
    thing.drawOrder = Lit;
    if (!isGuest) return;
    thing.rect = kAboveCounter;
    thing.clips = true;
}

void Teacher::PutBack() {
    for (const Raised& raised : raised_) {
        if (!raised.object) continue;
        raised.object->drawOrder = raised.before;
        if (raised.isGuest) raised.object->clips = false;
    }
    raised_.clear();
    for (const Ref<Object>& thing : std::exchange(unseen_, {}))
        if (thing) thing->alpha = 1;
}
