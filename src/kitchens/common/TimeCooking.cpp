#include "kitchens/common/TimeCooking.h"

#include <utility>

#include "engine/time/Time.h"

namespace {
constexpr float kEarly = 0.35f;     // seconds by which a tap may come too early, and still count
constexpr float kInDanger = 0.75f;  // part of the time after which food burns
}  // namespace

void TimeCooking::Turn(State next, float seconds) {
    state = next;
    _timeNum = seconds;
    _timeCook = fill = 0;
    if (next == Raw) early_.clear();
}

// When the time is cut short, the ring goes on from where it stands, only faster.
bool TimeCooking::GoOn(float seconds) {
    if (state != Raw && state != Done) return false;
    const float left = _timeNum - _timeCook;
    _timeCook += seconds;
    fill = left > seconds ? fill + (1 - fill) * seconds / left : 1;
    return _timeCook >= _timeNum;
}

void TimeCooking::UsedBoostFastCook(float factor) {
    if (state == Raw) _timeNum *= factor;
}

bool TimeCooking::IsAboutToBurn() const { return isComplete() && fill >= kInDanger; }

bool TimeCooking::TakesEarly(std::function<void()> tap) {
    if (state != Raw || _timeNum - _timeCook > kEarly) return false;
    early_ = {std::move(tap)};
    return true;
}

bool TimeCooking::TakesNext(std::function<void()> tap) {
    if (early_.empty()) return false;
    early_.push_back(std::move(tap));
    return true;
}

void TimeCooking::AnswerEarlyTaps() {
    if (early_.empty()) return;
    for (const auto& tap : std::exchange(early_, {})) tap();
    earlyUntil_ = Time::now + kEarly;
}

bool TimeCooking::HasEarlyTap() const { return !early_.empty() || Time::now < earlyUntil_; }
