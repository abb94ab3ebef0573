// What a shift asks the lessons that run in it: a kitchen's, a booster's, a first-time hint. While any runs, patience,
// the clock and the time for the next dish of a combo wait.
#pragma once

#include <algorithm>
#include <vector>

#include "core/state/LevelRun.h"

class PlayerController;

class ShiftLesson {
public:
    virtual bool IsRunning() const = 0;

    // What a lesson asks of the guests. The number is how many have come in so far.
    virtual bool HoldsGuestsBack(int /*guests*/) const { return false; }
    virtual void Receive(PlayerController&) {}  // at the door: it may seat the guest, or try the guest's patience
    virtual int OrderKind(int /*guests*/, int drawn) { return drawn; }
    virtual bool KeepsGuests() const { return false; }                     // no guest leaves hungry
    virtual bool Detains(const PlayerController*) const { return false; }  // this guest stays while the lesson speaks
    virtual bool KeepsTips() const { return false; }  // tips lie on the counter until they are tapped

    virtual bool LetsPansSizzle() const { return false; }   // pans wait as all clocks do, but are heard all the same
    virtual bool TeachesBoosters() const { return false; }  // boosters may be used during the lesson

    virtual bool Excuses(LevelRun::TypeError) const { return false; }  // a forbidden mishap is forgiven for now

    static std::vector<ShiftLesson*> Running() {
        std::vector<ShiftLesson*> running = all_;
        std::erase_if(running, [](const ShiftLesson* lesson) { return !lesson->IsRunning(); });
        return running;
    }

    // Whether any running lesson says so: ShiftLesson::Any(&ShiftLesson::KeepsTips)
    template <class... What>
    static bool Any(bool (ShiftLesson::*says)(What...) const, What... what) {
        return std::ranges::any_of(all_, [&](ShiftLesson* one) { return one->IsRunning() && (one->*says)(what...); });
    }

    ShiftLesson(const ShiftLesson&) = delete;
    ShiftLesson& operator=(const ShiftLesson&) = delete;

protected:
    ShiftLesson() { all_.push_back(this); }
    virtual ~ShiftLesson() { std::erase(all_, this); }

private:
    static inline std::vector<ShiftLesson*>& all_ = *new std::vector<ShiftLesson*>;  // outlives the last scene
};
