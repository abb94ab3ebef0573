/*
 * Turns what a player means to tap into what a finger does. Aim only names the place, and may
 * start a run of further taps; PassTime, called once a step, sends those and decides when the
 * owner looks away. Both leave their traces in a short list, which tells later what led to a
 * fault.
 */
#include "Hand.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include "core/state/Pause.h"
#include "engine/picture/Window.h"
#include "engine/stage/Object.h"
#include "engine/stage/Scenes.h"
#include "engine/store/Chance.h"
#include "engine/time/Time.h"
#include "engine/touch/Button.h"
#include "engine/touch/Touch.h"
#include "level/LevelState.h"

namespace {
constexpr int kFinger = 4;
constexpr float kBeside = 45;  // on the canvas; a station is about twice as wide
constexpr float kJitter = 8;
constexpr std::size_t kRemembers = 12;  // taps

Vec2 Around(Vec2 at, float far) { return at + Vec2{Chance::Range(-far, far), Chance::Range(-far, far)}; }

// Eyes wander most while there is nothing to do: something loads, or a window holds the game.
int FramesUntilBored() { return Scenes::IsLoading() ? 90 : Pause::IsOn() ? 100 : 1500; }
}  // namespace

Hand::~Hand() {
    // The window outlives the hand, so an owner who is still away has to come back here.
    if (away_ > 0) Window::GoAway(false);
}

Vec2 Hand::Aim(Vec2 meant) {
    // Being calm stops new runs and absences, but one that is under way goes on.
    const bool isHasty = isHasty_ && !isCalm;
    const Vec2 at = isHasty && Chance::OneIn(5) ? Around(meant, kBeside) : meant;
    if (isHasty && more_ == 0 && Chance::OneIn(7)) {
        more_ = Chance::Range(1, 15);
        // The run goes on where the finger landed, not where it was meant to.
        where_ = at;
        wait_ = Chance::Range(0.08f, 0.25f);
    }
    Note(at);
    return at;
}

bool Hand::PassTime(float seconds) {
    if (!isHasty_) return true;
    if (away_ > 0) {
        away_ -= seconds;
        if (away_ > 0) return false;
        taps_.push_back(fmt::format("back at {:.1f}", Time::real));
        Window::GoAway(false);
    } else if (!isCalm && Chance::OneIn(FramesUntilBored())) {
        taps_.push_back(fmt::format("away at {:.1f}", Time::real));
        away_ = Chance::Range(0.3f, 12.0f);
        more_ = 0;
        Window::GoAway(true);
        return false;
    }
    wait_ -= seconds;
    if (more_ == 0 || wait_ > 0) return true;
    --more_;
    wait_ = Chance::Range(0.08f, 0.25f);
    // Strays from the first place, not from the last tap, so the run doesn't wander off.
    Tap(Around(where_, kJitter));
    return true;
}

void Hand::Tap(Vec2 at) {
    // Before the press, which may take away the very thing that was hit.
    Note(at);
    Touches::Press(kFinger, at);
    Touches::Release(kFinger, at);
}

void Hand::Note(Vec2 at) {
    const Object* hit = Touches::Topmost(at);
    const bool isButton = hit && (hit->GetAbove<Button>() || hit->GetAbove<EventTrigger>());
    if (isButton && !LevelState::IsInPlay()) asked_ = Time::real;
    while (hit && hit->name.empty()) hit = hit->Parent();
    taps_.push_back(fmt::format("{} {:.0f},{:.0f} at {:.2f}", hit ? hit->name : "nothing", at.x, at.y, Time::real));
    while (taps_.size() > kRemembers) taps_.pop_front();
}

std::string Hand::LastTaps() const { return fmt::format("{}", fmt::join(taps_, "; ")); }

bool Hand::HasJustAsked() const { return Time::real - asked_ < 1; }
