#include "lessons/Teacher.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <utility>

#include "core/state/GameSetting.h"
#include "engine/picture/Figure.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "engine/time/Time.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "lessons/CircleTutorial.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"
#include "ui/localisation/TranslatedText.h"

namespace {
constexpr float kReadsAtLeast = 0.6f;  // seconds: whoever taps wildly shall see that somebody speaks
constexpr float kTapsEvery = 0.9f;
constexpr float kQuickTap = 0.25f;  // of that time, between two taps that belong together
constexpr Vec2 kArm{0.44f, -0.9f};  // the way that the hand comes from
constexpr float kReach = 150;       // how far it and its sleeve reach to the side
constexpr float kLength = 190;      // and down
constexpr float kLying = 72;        // degrees by which it turns where there is no room below
constexpr float kRing = 100;        // radius, as drawn
constexpr float kFromEdge = 155;    // of the screen, to the cook
constexpr Rect kCook{-95, 0, 190, 320};
constexpr Rect kBubble{0, -160, 516, 240};         // with its button
constexpr Rect kAboveCounter{-200, 64, 400, 400};  // of a guest, seen from the hips

float Overlap(const Rect& a, const Rect& b) {
    const float wide = std::min(a.Right(), b.Right()) - std::max(a.left, b.left);
    const float high = std::min(a.Top(), b.Top()) - std::max(a.bottom, b.bottom);
    return std::max(wide, 0.0f) * std::max(high, 0.0f);
}

Rect Placed(const Rect& rect, Vec2 at, float side) {
    return {at.x + (side > 0 ? rect.left : -rect.Right()), at.y + rect.bottom, rect.width, rect.height};
}

// What a thing and all its pictures cover on the canvas. Food that is still on its way there doesn't count.
void Measure(const Object& thing, Vec2& low, Vec2& high) {
    if (thing.Picture() && !thing.Get<Area>()) {
        const Placement place = thing.PlaceOnCanvas();
        const Rect& rect = thing.rect;
        for (const Vec2 corner : {place * Vec2{rect.left, rect.bottom}, place * Vec2{rect.Right(), rect.Top()}}) {
            low = {std::min(low.x, corner.x), std::min(low.y, corner.y)};
            high = {std::max(high.x, corner.x), std::max(high.y, corner.y)};
        }
    }
    for (const auto& part : thing.Everything())
        if (part->IsShown() && !Tween::IsRunning(*part, Tween::Position)) Measure(*part, low, high);
}

Rect Covers(const Object& thing) {
    constexpr float kFar = 1e6f;
    Vec2 low{kFar, kFar};
    Vec2 high{-kFar, -kFar};
    Measure(thing, low, high);
    if (low.x > high.x) return Rect::Around(thing.CanvasPosition(), {});
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

bool IsLong(const Rect& around) {
    return std::max(around.width, around.height) > 1.9f * std::min(around.width, around.height);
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
    spot_ = part("Spot", Dark);
    ring_ = part("Ring", Words)->Add<CircleTutorial>();
    longRing_ = part("LongRing", Words)->Add<CircleTutorial>();
    if (auto* ring = ring_->object.Get<Image>()) ring->fillFrom = Image::FillFrom::Clock;
    cook_ = part("Cook", Words);
    bubble_ = part("Bubble", Words);
    ok_ = (*bubble_)["btnOk"];
    skip_ = (*bubble_)["btnSkip"];
    hand_ = part("Hand", Words);
    cover_ = part("Cover", Words);
    (*cover_)["Screen"].Add<Button>([this] { GoOn(); });
    cookAt_ = cook_->position;
    bubbleAt_ = bubble_->position;
}

// The cook comes up from behind the counter.
void Teacher::Enter() {
    cook_->clips = true;
    cook_->rect = {-200, 0, 400, 400};
    Object& teacher = (*cook_)["Teacher"];
    const float stands = teacher.position.y;
    teacher.position.y = stands - 360;
    Tween::MoveY(teacher, stands, 0.45f).As(Ease::OutBack).Real();
    cook_->Show();
}

void Teacher::Show(const Panel& panel) {
    PutBack();
    FallSilent();
    if (!cook_->IsShown()) Enter();
    since_ = Time::real;
    onward_ = panel.onward;
    Darken(panel.isDark);
    cover_->Show(onward_ || !panel.isDark);
    ok_->Show(static_cast<bool>(onward_));
    skip_->Show(panel.hasSkip);
    bubble_->Show();
    Say(panel.words);
    Light(panel);
}

void Teacher::Darken(bool on) {
    if (on && !dark_->IsShown()) {
        const float deep = std::exchange(dark_->alpha, 0.0f);
        Tween::FadeAll(*dark_, deep, 0.25f).Real();
    }
    dark_->Show(on);
}

void Teacher::Light(const Panel& panel) {
    for (const Ref<Object>& thing : panel.lit)
        if (thing) Raise(*thing);
    shown_ = panel.lit.empty() ? nullptr : panel.lit.front();
    FindPlace(true);
    if (!shown_) return;

    const Rect around = Covers(*shown_);
    const bool isLong = IsLong(around);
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

void Teacher::FallSilent() {
    shown_ = nullptr;
    for (Object* part : {bubble_.Get(), hand_.Get(), spot_.Get(), &ring_->object, &longRing_->object}) part->Hide();
}

void Teacher::Say(const std::string& words) {
    Translate::SetTextItem((*bubble_)["txtLesson"].Get<Text>(), words);
    bubble_->Show();
    Object& cook = (*cook_)["Teacher"];
    const bool isStillComing = Tween::IsRunning(cook);
    bubble_->scale = isStillComing ? Vec2{} : Vec2{0.8f, 0.8f};
    Tween::Scale(*bubble_, 1, 0.3f).As(Ease::OutBack).Delay(isStillComing ? 0.25f : 0).Real();
    if (auto* speaker = cook.Get<Figure>()) {
        speaker->Play("explain", Figure::Once);
        speaker->Then("idle+happy");
    }
}

// He stands behind the counter, or comes up from the lower edge of the screen, on the side where he hides least.
void Teacher::FindPlace(bool isAnew) {
    std::vector<Stand> stands;
    const auto add = [&](float floor, float bubbleHigher) {
        for (const float side : {1.0f, -1.0f}) {
            const Vec2 cook{side * (kFromEdge - Canvas::width / 2), floor};
            const Vec2 mouth = bubbleAt_ - cookAt_;
            stands.push_back({side, cook, cook + Vec2{side * mouth.x, mouth.y + bubbleHigher}});
        }
    };
    if (hasCounter) add(cookAt_.y, 0);
    add(-Canvas::kHeight / 2, 50);
    if (!hasCounter && !ok_->IsShown()) add(-Canvas::kHeight / 2, -10);  // no button needs room below the words
    if (!hasCounter) add(-Canvas::kHeight / 2, 250);
    else if (!GameManage::instance || GameSetting.isDecorate) add(cookAt_.y, 168);  // above a shop's cards

    const Stand best = std::ranges::min(stands, {}, [this](const Stand& one) { return InTheWay(one, true); });
    // In the middle of a sentence he only makes way for what he shows.
    if (isAnew || InTheWay(best, false) < InTheWay(stand_, false) / 2) StandAt(best);
}

float Teacher::InTheWay(const Stand& stand, bool ofGuestsToo) const {
    constexpr float kLitCounts = 20;
    const auto hidden = [&stand](const Object& thing) {
        const Rect covers = Covers(thing);
        return Overlap(covers, Placed(kCook, stand.cook, stand.side)) +
               Overlap(covers, Placed(kBubble, stand.bubble, stand.side));
    };
    float sum = 0;
    for (const Raised& lit : raised_)
        if (lit.object) sum += kLitCounts * hidden(*lit.object);
    if (ofGuestsToo && GameManage::instance)
        for (const Ref<PlayerController>& guest : GameManage::instance->_List_Player)
            if (guest) sum += hidden(guest->object);
    return sum;
}

void Teacher::StandAt(const Stand& stand) {
    if (stand.side != stand_.side) {
        for (const auto& part : bubble_->Everything()) {
            part->position.x = -part->position.x;
            if (part->Get<Image>() && part.get() != ok_.Get() && part.get() != skip_.Get()) part->scale.x = stand.side;
        }
    }
    stand_ = stand;
    cook_->SetCanvasPosition(stand.cook);
    bubble_->SetCanvasPosition(stand.bubble);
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

// The ring, the light and the hand stay with what they show, wherever it moves.
void Teacher::Point(const Rect& around) {
    const Vec2 middle = around.Middle();
    auto beat = static_cast<float>(std::fmod(Time::real - since_, kTapsEvery) / kTapsEvery);
    if (tapsTwice) beat = beat < kQuickTap ? beat / kQuickTap : (beat - kQuickTap) / (1 - kQuickTap);
    const float tap = std::sin(beat * std::numbers::pi_v<float>);
    const float swell = 1 + 0.05f * tap;
    const float size = std::clamp(std::max(around.width, around.height) / 2 + 20, 58.0f, 96.0f) / kRing * swell;
    for (Object* light : {spot_.Get(), &ring_->object}) {
        light->SetCanvasPosition(middle);
        light->scale = {size, size};
    }
    longRing_->object.SetCanvasPosition(middle);
    longRing_->object.rect = Rect::Around({}, {around.width + 24 * swell, std::max(around.height, 28.0f) + 14 * swell});

    // The hand stays on the screen and off the cook's words: it may have to lie down, or come from the other side.
    const Rect words = Placed(kBubble, stand_.bubble, stand_.side);
    const Rect upright{0, -kLength, kReach, kLength};
    const bool hasWordsBelow =
        Overlap(Placed(upright, middle, 1), words) > 0 && Overlap(Placed(upright, middle, -1), words) > 0;
    const bool isInTopBar = middle.y + kRing > Canvas::kHeight / 2;
    const bool lies = (hasWordsBelow && !isInTopBar) || middle.y - kReach < -Canvas::kHeight / 2;
    const Rect hand = lies ? Rect{0, -50, kLength, 130} : upright;
    const auto hidden = [&](float from) {
        const Rect covers = Placed(hand, middle, from);
        const Rect screen = Rect::Around({}, {Canvas::width, Canvas::kHeight});
        return Overlap(covers, words) + Overlap(covers, Placed(kCook, stand_.cook, stand_.side)) -
               2 * Overlap(covers, screen);
    };
    const float side = hidden(-1) + kReach < hidden(1) ? -1.0f : 1.0f;
    const Vec2 arm = lies ? Vec2{1, 0} : kArm;
    hand_->scale = {side, 1};
    hand_->turn = lies ? side * kLying : 0;
    hand_->SetCanvasPosition(middle + Vec2{side * arm.x, arm.y} * ((lies ? around.width / 3 : 6) + 22 * tap));
}

void Teacher::GoOn() {
    if (Time::real - since_ < kReadsAtLeast || !onward_) return;
    std::exchange(onward_, nullptr)();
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
}
