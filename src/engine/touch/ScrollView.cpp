#include "engine/touch/ScrollView.h"

#include <algorithm>
#include <cmath>

#include "engine/stage/Object.h"
#include "engine/touch/Touch.h"

namespace {
constexpr float kFriction = 2;  // part of the speed that is lost in a second, as a power of e
constexpr float kPull = 13;     // how hard an end pulls the content back from beyond it
constexpr float kGive = 0.55f;  // how far the content follows a finger beyond its end
constexpr float kEdge = 230;    // the content can't be pulled further beyond its end: drawings go on for so much
constexpr float kNotch = 110;   // canvas units that one notch of the wheel moves the content
constexpr float kWheelSpeed = 14;
constexpr float kStandstill = 8;  // canvas units a second; slower content stands still

Vec2 CornerOf(const Object& content) {
    return content.position + Vec2{content.rect.left, content.rect.bottom} * content.scale;
}
}  // namespace

ScrollView::ScrollView(Object& content, Ways ways) : content_(content), ways_(ways) { object.clips = true; }

void ScrollView::SetContent(Object& content) {
    Stop();
    content_ = content;
    isNew_ = true;
}

template <class Action>
void ScrollView::ForEachWay(Action action) const {
    if (ways_ & Sideways) action(&Vec2::x);
    if (ways_ & UpAndDown) action(&Vec2::y);
}

ScrollView::Reach ScrollView::ReachOf(const Object& content, Axis axis) const {
    const Rect& window = object.rect;
    const Vec2 corner{window.left, window.bottom};
    const Vec2 hidden =
        Vec2{content.rect.width, content.rect.height} * content.scale - Vec2{window.width, window.height};
    if (hidden.*axis > 0) return {corner.*axis - hidden.*axis, corner.*axis};
    // Content that is smaller than the window stays at its left, or at its top.
    const float place = axis == &Vec2::x ? corner.x : corner.y - hidden.y;
    return {place, place};
}

Vec2 ScrollView::Position() const {
    Vec2 position{0, 1};
    const Object* content = content_.Get();
    if (!content) return position;
    const Vec2 corner = CornerOf(*content);
    ForEachWay([&](Axis axis) {
        const Reach reach = ReachOf(*content, axis);
        if (reach.from < reach.to)
            position.*axis = std::clamp((reach.to - corner.*axis) / (reach.to - reach.from), 0.0f, 1.0f);
    });
    return position;
}

void ScrollView::SetPosition(Vec2 position) {
    Stop();
    Object* content = content_.Get();
    if (!content) return;
    const Vec2 corner = CornerOf(*content);
    ForEachWay([&](Axis axis) {
        const Reach reach = ReachOf(*content, axis);
        content->position.*axis +=
            std::lerp(reach.to, reach.from, std::clamp(position.*axis, 0.0f, 1.0f)) - corner.*axis;
    });
}

void ScrollView::Stop() { speed_ = wheel_ = dragged_ = {}; }

bool ScrollView::IsMoving() const { return isHeld_ || speed_ != Vec2{} || wheel_ != Vec2{}; }

void ScrollView::Wheel(Vec2 notches) {
    if (ways_ == Sideways) notches = {notches.x - notches.y, 0};  // an ordinary wheel moves a row sideways, too
    speed_ = {};
    wheel_ = wheel_ - notches * kNotch;
}

void ScrollView::OnEnable() {
    Stop();
    isHeld_ = false;
    isNew_ = true;
}

void ScrollView::OnDrag(const Touch& touch) {
    Object* content = content_.Get();
    if (!content) return;
    if (!isHeld_) Stop();
    isHeld_ = true;
    const Placement place = object.PlaceOnCanvas();
    const Vec2 moved = place.Inverse(touch.at) - place.Inverse(touch.at - touch.moved);
    const Vec2 corner = CornerOf(*content);
    ForEachWay([&](Axis axis) {
        const float beyond = std::abs(ReachOf(*content, axis).Beyond(corner.*axis)) / kEdge;
        const float give = beyond > 0 ? kGive * std::pow(std::max(1 - beyond, 0.0f), 2.0f) : 1;
        content->position.*axis += moved.*axis * give;
        dragged_.*axis += moved.*axis * give;
    });
}

void ScrollView::OnRelease(const Touch&) { isHeld_ = false; }

bool ScrollView::IsStoppedBy(const Touch&) {
    const bool wasMoving = IsMoving();
    Stop();
    return wasMoving;
}

void ScrollView::OnFrame() {
    const float seconds = Time::realDelta;
    Object* content = content_.Get();
    if (!content || seconds <= 0) return;
    if (std::exchange(isNew_, false)) SetPosition(Position());
    if (isHeld_) {
        // The last few hundredths of a second count, so a finger that rests before it lets go doesn't throw.
        const Vec2 speed = std::exchange(dragged_, {}) * (1 / seconds);
        speed_ += (speed - speed_) * (speed_ == Vec2{} ? 1 : 1 - std::exp(-seconds / 0.04f));
    } else {
        ForEachWay([&](Axis axis) { Glide(*content, axis, seconds); });
    }
    ForEachWay([&](Axis axis) {
        const float beyond = ReachOf(*content, axis).Beyond(CornerOf(*content).*axis);
        content->position.*axis += std::clamp(beyond, -kEdge, kEdge) - beyond;
    });
    const Vec2 corner = CornerOf(*content);
    if (corner != std::exchange(lastCorner_, corner) && onMove) onMove();
}

void ScrollView::Glide(Object& content, Axis axis, float seconds) {
    const Reach reach = ReachOf(content, axis);
    const float corner = CornerOf(content).*axis;
    float& place = content.position.*axis;
    float& speed = speed_.*axis;

    if (float& wheel = wheel_.*axis; wheel != 0) {
        const float way = std::abs(wheel) < 0.5f ? wheel : wheel * (1 - std::exp(-kWheelSpeed * seconds));
        const float to = std::clamp(corner + way, reach.from, reach.to);
        wheel = to == corner + way ? wheel - way : 0;
        place += to - corner;
        return;
    }

    const float beyond = reach.Beyond(corner);
    if (beyond == 0) {
        const float rest = std::exp(-kFriction * seconds);
        place += speed * (1 - rest) / kFriction;
        speed = std::abs(speed) < kStandstill ? 0 : speed * rest;
        return;
    }
    // A spring that comes back without swinging past the end.
    const float way = (speed + kPull * beyond) * seconds;
    const float rest = std::exp(-kPull * seconds);
    const float left = (beyond + way) * rest;
    speed = (speed - kPull * way) * rest;
    const bool isThere = std::abs(left) < 0.3f && std::abs(speed) < kStandstill;
    if (isThere) speed = 0;
    place += (isThere ? 0 : left) - beyond;
}
