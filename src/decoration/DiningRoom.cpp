#include "decoration/DiningRoom.h"

#include <algorithm>
#include <cmath>

#include "core/wallet/Purse.h"
#include "decoration/ClickDecorate.h"
#include "engine/stage/Canvas.h"
#include "engine/time/Time.h"

namespace {
constexpr float kClose = 1.55f;  // how many times the view enlarges: the tallest piece fits between purse and counter
constexpr float kGuestClose = 1.4f;           // how many times the guests grow: a tall hat stays below the purse
constexpr float kAtArmsLength = 134;          // the guests point at the piece, and don't reach into it
constexpr float kOnWall = 103;                // the height at which most pieces hang or stand
constexpr float kComes = 0.5f, kGoes = 0.9f;  // seconds in which the view comes closer, and goes back
constexpr float kAdmires = 2.4f;

// All places from one end of the counter to the other, as large as the screen has room for them.
float WholeRoom() { return std::clamp(Canvas::width / (Canvas::kNarrowest + 30), 1.0f, 1.3f); }
}  // namespace

void DiningRoom::OnStart() {
    for (const auto& part : object.Everything())
        if (part->name != "Panel") parts_.push_back({*part, part->position, part->scale});
    Purse::isShown.Listen(*this, [this] { PointOutNext(); });
    OnFrame();
}

void DiningRoom::OnFrame() {
    const float size = std::lerp(WholeRoom(), kClose, closeness_);
    const float reach = std::max((Canvas::kWidest * size - Canvas::width) / 2, 0.0f);  // where the backdrop ends
    const Vec2 shift{std::clamp(-at_.x * size * closeness_, -reach, reach), (kOnWall - at_.y) * closeness_};
    for (const Part& part : parts_) {
        if (!part.object) continue;
        part.object->position = part.place * size + shift;
        part.object->scale = part.size * size;
    }
    const float guestSize = kGuestSize * std::lerp(1.0f, kGuestClose / kClose, closeness_);
    for (const Ref<Figure>& guest : guests)
        if (guest) guest->object.scale = Vec2{std::copysign(1.0f, guest->object.scale.x), 1} * guestSize;
    for (const Ref<ClickDecorate>& spot : spots) spot->ShowSign(1 - closeness_);
}

void DiningRoom::PointOutNext() {
    const auto next = std::ranges::min_element(spots, {}, [](const auto& spot) { return spot->priceOfFirst; });
    for (const Ref<ClickDecorate>& spot : spots) spot->CallForTap(spot == *next);
}

void DiningRoom::ComeCloser(const Object& place) {
    Cancel(&DiningRoom::GoBack);
    const auto part = std::ranges::find(parts_, &place, [](const Part& one) { return one.object.Get(); });
    if (part == parts_.end()) return;
    turn_.Stop();
    const Vec2 from = closeness_ > 0 ? at_ : part->place;
    const Vec2 way = part->place - from;
    at_ = from;
    turn_ = Tween::Value(*this, 0, 1, kComes, [this, from, way](float done) { at_ = from + way * done; })
                .As(Ease::InOutSine)
                .Real();
    Approach(1, kComes);
    SendGuestsTo(part->place.x, kAtArmsLength);
    Mark(&place);
}

void DiningRoom::Mark(const Object* chosen) {
    for (const Part& part : parts_)
        if (Object* mark = part.object ? part.object->Child("Chosen") : nullptr)
            mark->Show(part.object.Get() == chosen);
}

void DiningRoom::Approach(float to, float seconds) {
    approach_.Stop();
    approach_ = Tween::Value(*this, closeness_, to, seconds, [this](float now) { closeness_ = now; })
                    .As(Ease::InOutSine)
                    .Real();
}

// The guest on the right is mirrored, so that both look at what is between them.
void DiningRoom::SendGuestsTo(float x, float beside) {
    constexpr float kInASecond = 520;
    for (const Ref<Figure>& guest : guests) {
        if (!guest) continue;
        Object& person = guest->object;
        const float to = x - std::copysign(beside, person.scale.x);
        const float way = to - person.position.x;
        if (std::abs(way) < 1) continue;
        guest->Play((way > 0) == (person.scale.x > 0) ? "walk-right+happy" : "walk-left+happy", Figure::Forever);
        Tween::MoveX(person, to, std::clamp(std::abs(way) / kInASecond, 0.4f, 1.2f))
            .As(Ease::InOutSine)
            .Real()
            .Then([guest] { guest->Play("admire+happy"); });
    }
}

void DiningRoom::Admire() {
    admiredUntil_ = Time::real + kAdmires;
    for (const Ref<Figure>& guest : guests) {
        if (!guest || Tween::IsRunning(guest->object, Tween::Position)) continue;
        guest->Play("cheer+happy", Figure::Once);
        guest->Then("admire+happy");
    }
}

void DiningRoom::StepBack() {
    After(std::max(static_cast<float>(admiredUntil_ - Time::real), 0.0f), &DiningRoom::GoBack, Clock::Real);
}

// Near an end of the counter, one of the two guests would now be out of sight, so both come closer to its middle.
void DiningRoom::GoBack() {
    constexpr float kNextToLast = 232;
    if (closeness_ > 0) SendGuestsTo(std::clamp(at_.x, -kNextToLast, kNextToLast));
    Approach(0, kGoes);
    Mark(nullptr);
}
