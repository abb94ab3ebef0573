#include "lessons/LessonTaps.h"

#include <optional>
#include <utility>

#include "engine/time/Time.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "engine/touch/Touch.h"
#include "lessons/NearMiss.h"
#include "lessons/Outline.h"
#include "lessons/Stand.h"
#include "level/GameManage.h"
#include "level/TopBar.h"
#include "ui/effects/Motions.h"

namespace {
// The pause button lies in the dark, too. A tap on it pauses, and doesn't close the cook's bubble.
bool IsForPause(Vec2 at) {
    const Object* pause = TopBar::instance ? TopBar::instance->object.Child("btnPause") : nullptr;
    return GameManage::instance && pause && pause->IsActive() && Covers(*pause).Holds(at);
}
}  // namespace

void LessonTaps::Take(Object& dark, Object& cover, Object& ok) {
    ok_ = ok;
    dark.Add<EventTrigger>().triggers.push_back(
        {TouchKind::Click, [this](const Touch& touch) { TapOnDark(touch.at); }});
    cover.Add<Button>([this] { TapOnWords(); });
}

void LessonTaps::Expect(const LessonPanel& panel, bool interrupts, float isReadAfter) {
    onward_ = panel.onward;
    byway_ = panel.byway;
    interrupts_ = interrupts;
    since_ = Time::real;
    calm_.Await(interrupts ? Calm::kEvening : Calm::kWindow, isReadAfter);
}

void LessonTaps::Watch() {
    if (Touches::WentDown()) calm_.TapGoesOn();
}

void LessonTaps::BeginAnew() {
    since_ = Time::real;
    calm_.Await(Calm::kMoney);
}

bool LessonTaps::IsHeard() const { return calm_.HasCome() || (interrupts_ && IsSeen()); }

bool LessonTaps::IsSeen() const { return Time::real - since_ >= Calm::kMoney.atLeast; }

// Whether a tap is meant for the cook; others must not close words that the player hasn't read. In a kitchen, a tap on
// the cook's button or on the thing that he asks for counts at once. Any other tap at the stove never does, as the
// player is busy cooking.
bool LessonTaps::MayGoOn(Vec2 at) const {
    if (!GameManage::instance) return calm_.HasCome();
    const bool isAtStove = at.y < Stand::kKitchen;
    const bool isForThing = pointer_.Shown() && pointer_.Holds(at) && (pointer_.AsksForTap() || !isAtStove);
    const bool isForHim = ok_->IsShown() && Covers(*ok_).Holds(at);
    if (isForThing || isForHim) return IsSeen();
    return calm_.HasCome() && (!isAtStove || !ok_->IsShown());
}

void LessonTaps::ShowTheWay() {
    pointer_.Jump();
    if (ok_->IsShown() && !Tween::IsRunning(*ok_)) Bump(*ok_);
}

// If the cook asks for a tap on something that he shows, a tap on his words is no answer.
void LessonTaps::TapOnWords() {
    const Vec2 at = Touches::LastPress();
    if (IsForPause(at)) return GameManage::instance->PauseGame();
    if (!onward_) return;
    if (byway_.thing && IsHeard() && Covers(*byway_.thing).Holds(at)) {
        onward_ = nullptr;
        return byway_.go();
    }
    const bool isBeside = pointer_.Shown() && !ok_->IsShown() && !pointer_.Holds(at);
    if (isBeside || !MayGoOn(at)) return ShowTheWay();
    std::exchange(onward_, nullptr)();
}

void LessonTaps::TapOnDark(Vec2 at) {
    constexpr int kCooksFinger = -1;
    if (IsForPause(at)) return GameManage::instance->PauseGame();
    if (!pointer_.Shown()) return;
    const auto meant = pointer_.AsksForTap() && pointer_.Holds(at) ? FeltNear(*pointer_.Shown(), at) : std::nullopt;
    if (!meant) return pointer_.Jump();
    Touches::Press(kCooksFinger, *meant);
    Touches::Release(kCooksFinger, *meant);
}
