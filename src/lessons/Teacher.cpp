#include "lessons/Teacher.h"

#include <algorithm>
#include <utility>

#include "core/screen/Layer.h"
#include "core/support/Cheapest.h"
#include "engine/picture/Figure.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "engine/touch/Touch.h"
#include "events/Payout.h"
#include "lessons/Outline.h"
#include "level/Door.h"
#include "level/PlayerController.h"
#include "ui/localisation/TranslatedText.h"

namespace {
constexpr Vec2 kFinger{110, 80};
constexpr int kLines = 3;
constexpr float kPaperRim = 8;  // how far the paper's picture goes beyond its line
constexpr Vec2 kOk{148, 84}, kSkip{172, 68}, kAnswers{408, 84};
constexpr float kFalls = 0.25f;                    // seconds in which the room grows dark, or light again
constexpr Rect kAboveCounter{-200, 64, 400, 400};  // what is seen of a guest above the counter, from the hips

void WakeButtons(const Object& bubble, bool areAwake) {
    for (const auto& part : bubble.Everything()) {
        if (auto* button = part->Get<Button>()) button->interactable = areAwake;
        WakeButtons(*part, areAwake);
    }
}

std::vector<Stand> StandsFor(LessonStep::Where where, bool hasCounter) {
    if (where == LessonStep::AbovePanel) return Stand::AbovePanel();
    return where == LessonStep::InColumn ? Stand::InColumn() : Stand::All(hasCounter);
}

// The place that a guest covers at the counter, also while the guest is still on the way there.
Rect AtCounter(const PlayerController& guest) {
    Rect covers = Covers(guest.object);
    if (guest._target) covers.left += guest._target->CanvasPosition().x - guest.object.CanvasPosition().x;
    return covers;
}
}  // namespace

void Teacher::OnCreate() {
    const auto part = [this](std::string_view name, int layer) {
        Object& found = object[name];
        found.drawOrder = layer;
        found.Hide();
        return Ref<Object>(found);
    };
    dark_ = part("Dark", Layer::LessonDark);
    pointer_ = {*part("Spot", Layer::LessonDark), *part("Ring", Layer::LessonWords),
                *part("LongRing", Layer::LessonWords), *part("Hand", Layer::LessonWords)};
    cook_ = part("Cook", Layer::LessonWords);
    Object& window = (*cook_)["Window"];
    window.clips = true;
    window.rect = {-200, 0, 400, 400};
    figure_ = window["Teacher"];
    bubble_ = part("Bubble", Layer::LessonWords);
    ok_ = (*bubble_)["btnOk"];
    skip_ = (*bubble_)["btnSkip"];
    roomForWords_ = (*bubble_)["txtLesson"].rect;
    cover_ = part("Cover", Layer::LessonWords);
    taps_.Take(*dark_, (*cover_)["Screen"], *ok_);
}

// The cook comes up from behind the counter.
void Teacher::Enter() {
    cook_->Show();
    if (Tween::IsRunning(*figure_)) return;
    const float stands = figure_->position.y;
    figure_->position.y = stands - 360;
    Tween::MoveY(*figure_, stands, 0.45f).As(Ease::OutBack).Real();
}

void Teacher::Show(const LessonPanel& panel) {
    PutBack();
    FallSilent();
    Payout::SweepConfetti();
    finger_ = Rect::Around(Touches::LastPress(), kFinger);
    Darken(panel.step.isDark ? Everywhere : InKitchen);
    cover_->Show(panel.onward || !panel.step.isDark);
    ok_->Show(panel.onward && panel.hasOk);
    if (panel_.answers) panel_.answers->Hide();
    panel_ = panel;
    if (panel.answers) panel.answers->Show();
    skip_->Show(panel.hasSkip);
    bubble_->Show();
    Text* text = (*bubble_)["txtLesson"].Get<Text>();
    const bool isInColumn = panel.step.where == LessonStep::InColumn;
    text->lines = isInColumn ? 2 * kLines : kLines;
    text->object.rect = roomForWords_;
    if (isInColumn) text->object.rect = Rect::Around({}, {Stand::kColumn, 2 * roomForWords_.height});
    Translate::SetTextItem(text, panel.words);
    if (!panel.said.empty()) {
        text->bestFit = true;
        text->Show(panel.said);
    }
    const Stand before = stand_;
    Light();
    if (!cook_->IsShown() || stand_.Waist() != before.Waist()) Enter();
    taps_.Expect(panel, interrupts, Speak());
}

// Darkens the kitchen, which takes no taps now, or the whole screen.
void Teacher::Darken(Shade shade) {
    const float top = shade == Everywhere ? Canvas::kHeight / 2 : Stand::kKitchen;
    const auto reachUpTo = [this](float height) { dark_->rect.height = height - dark_->rect.bottom; };
    if (dark_->IsShown()) {
        rising_.Stop();
        rising_ = Tween::Value(*this, dark_->rect.Top(), top, kFalls, reachUpTo).Real();
        return;
    }
    reachUpTo(top);
    const float deep = std::exchange(dark_->alpha, 0.01f);  // with no alpha at all the dark would let taps through
    Tween::FadeAll(*dark_, deep, kFalls).Real();
    dark_->Show();
}

void Teacher::LiftDark() {
    if (!dark_->IsShown()) return;
    Object& last = object.Parent()->AddChild("LastDark");
    last.drawOrder = Layer::LessonDark;
    last.rect = dark_->rect;
    last.SetCanvasPosition(dark_->CanvasPosition());
    last.Add<Image>(dark_->GetBelow<Image>()->Shown()->name).catchesTouch = false;
    last.alpha = dark_->alpha;
    Tween::FadeAll(last, 0, kFalls).Real().Then([&last] { last.Destroy(); });
    dark_->Hide();
}

void Teacher::Light() {
    for (const Ref<Object>& thing : panel_.lit)
        if (thing) Raise(*thing);
    if (panel_.byway.thing) Raise(*panel_.byway.thing);
    for (const Ref<Object>& thing : panel_.inTheWay)
        if (thing) thing->alpha = 0;
    Object* shown = panel_.lit.empty() ? nullptr : panel_.lit.front().Get();
    if (shown) pointer_.PointAt(*shown, panel_);
    FindPlace(true);
    if (shown) Point();
}

void Teacher::Wait() {
    taps_.ExpectNothing();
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
    if (!bubble_) return;  // the cook has never said a word here
    bubble_->Hide();
    pointer_.Hide();
}

void Teacher::StepAside() {
    PutBack();
    FallSilent();
    LiftDark();
    cook_->Hide();
    Wait();
}

float Teacher::Speak() {
    constexpr float kGrows = 0.3f;
    const bool isStillComing = Tween::IsRunning(*figure_);
    const float waits = isStillComing ? 0.25f : 0;
    bubble_->scale = isStillComing ? Vec2{} : Vec2{0.8f, 0.8f};
    Tween::Scale(*bubble_, 1, kGrows).As(Ease::OutBack).Delay(waits).Real();
    if (auto* speaker = figure_->Get<Figure>()) {
        speaker->Play(panel_.step.isSad ? "sulk+sad" : "explain", panel_.step.isSad ? Figure::AsWritten : Figure::Once);
        if (!panel_.step.isSad) speaker->Then("idle+happy");
    }
    return waits + kGrows / 2;
}

// The cook stands where he hides least. He moves only if that makes a real difference.
void Teacher::FindPlace(bool isAnew) {
    constexpr float kTrifle = 500;
    constexpr float kMedallionCosts = 30 * kTrifle;
    const std::vector<Stand> stands = StandsFor(panel_.step.where, hasCounter);
    const auto costOf = [&](const Stand& stand) {
        const float plainer = kTrifle * static_cast<float>(&stand - stands.data());
        const bool moves = cook_->IsShown() && stand.Waist() != stand_.Waist();
        return InTheWay(stand, true) + plainer + (moves ? 4 * kTrifle : 0) +
               (stand.floor == Stand::Medallion ? kMedallionCosts : 0);
    };
    const Stand& best = *Cheapest(stands, costOf).first;
    // In the middle of a sentence the cook only makes way for what he shows.
    StandAt(isAnew || InTheWay(best, false) + kMedallionCosts < InTheWay(stand_, false) / 2 ? best : stand_);
}

Stand::Speech Teacher::Speech() const {
    const Vec2 text = (*bubble_)["txtLesson"].Get<Text>()->Size();
    if (panel_.answers) return {text, kAnswers};
    if (ok_->IsShown()) return {text, kOk};
    return {text, skip_->IsShown() ? kSkip : Vec2{}};
}

float Teacher::InTheWay(const Stand& stand, bool ofGuestsToo) const {
    constexpr float kLitCounts = 20, kShownCounts = 80, kFingerCounts = 400;
    const Stand::Speech speech = Speech();
    float sum = 0;
    for (const Raised& lit : raised_)
        if (lit.object) sum += kLitCounts * stand.Hides(Covers(*lit.object), speech);
    if (const Object* shown = pointer_.Shown())
        sum += kShownCounts * stand.Hides(Grown(Covers(*shown), {16, 16}), speech);  // the thing with its ring
    // The button keeps away from the finger, so that quick taps don't skip the lesson.
    if (interrupts || (skip_->IsShown() && !ok_->IsShown()))
        sum += kFingerCounts * Overlap(stand.BubbleFor(speech).button, finger_);
    if (panel_.bystander) sum += stand.Hides(Covers(*panel_.bystander), speech);
    if (const Door* door = ofGuestsToo ? object.GetAbove<Door>() : nullptr)
        for (const Ref<PlayerController>& guest : door->Guests())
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
    for (Object* button : {ok_.Get(), skip_.Get(), panel_.answers.Get()})
        if (button) button->position = at.button.Middle() - at.tail;
}

void Teacher::OnFrame() {
    const bool isResized = std::exchange(screenWidth_, Canvas::width) != Canvas::width;
    if (isResized && cook_->IsShown()) FindPlace(true);
    taps_.Watch();
    WakeButtons(*bubble_, taps_.IsHeard());
    if (!pointer_.Shown()) return;
    FindPlace(false);
    Point();
}

void Teacher::OnAway(bool away) {
    if (!away) taps_.BeginAnew();
}

// How much a hand there would hide of what the player should read meanwhile: the caption below a button, the numbers
// that are lit beside it, and the guests' orders.
float Teacher::UnderHand(const Rect& hand) const {
    constexpr float kCaptionCounts = 20, kOrderCounts = 4;
    constexpr float kLargestLabel = 190;
    const Object& shown = *pointer_.Shown();
    const auto caption = CaptionOf(shown);
    float sum = caption ? kCaptionCounts * Overlap(hand, *caption) : 0;
    for (const Raised& lit : raised_) {
        const Rect label = lit.object && lit.object->GetBelow<Text>() ? Covers(*lit.object) : Rect{};
        if (label.height < kLargestLabel && Overlap(label, Covers(shown)) == 0)
            sum += kOrderCounts * Overlap(hand, label);
        const auto* guest = lit.object && lit.isGuest ? lit.object->GetAbove<PlayerController>() : nullptr;
        if (!guest || !guest->_OrderBanner || shown.GetAbove<PlayerController>() == guest) continue;
        sum += kOrderCounts * Overlap(hand, Covers(*guest->_OrderBanner));
    }
    return sum;
}

void Teacher::Point() {
    constexpr float kWordCounts = 4;  // the hand's sleeve may rather leave the screen than hide words
    const Stand::Speech speech = Speech();
    pointer_.Follow([&](const Rect& hand) { return kWordCounts * stand_.Hides(hand, speech) + UnderHand(hand); });
}

// The cook always comes up from behind the counter.
void Teacher::OnDisable() {
    PutBack();
    if (cook_) cook_->Hide();  // the cook may be leaving for good
}

// Lifts a thing into the light. A guest's order brings the guest along, down to the counter.
void Teacher::Raise(Object& thing) {
    if (std::ranges::count(raised_, &thing, [](const Raised& one) { return one.object.Get(); })) return;
    const auto* guest = thing.GetAbove<PlayerController>();
    const bool isGuest = guest && guest->body == &thing;
    if (guest && !isGuest) Raise(*guest->body);
    raised_.push_back({thing, thing.drawOrder, isGuest});
    thing.drawOrder = Layer::LessonLight;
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
    for (const Ref<Object>& thing : std::exchange(panel_.inTheWay, {}))
        if (thing) thing->alpha = 1;
}
