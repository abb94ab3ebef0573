// The state of a lesson: whether it runs, and at which step. Each lesson has a flag of its own; all of them together
// tell whether any lesson runs.
//
//     static inline LessonFlag isTutorial;
#pragma once

class LessonFlag {
public:
    int step = 0;

    LessonFlag() = default;
    LessonFlag(const LessonFlag&) = delete;
    LessonFlag& operator=(const LessonFlag&) = delete;

    LessonFlag& operator=(bool raised) {
        const bool isRunning = *this;
        if (raised && isRunning) return *this;
        raisedNow_ += static_cast<int>(raised) - static_cast<int>(isRunning);
        raisedIn_ = raised ? round_ : 0;
        step = 0;
        return *this;
    }
    operator bool() const { return raisedIn_ == round_; }

    static bool AnyRaised() { return raisedNow_ > 0; }
    static void LowerAll() {
        ++round_;
        raisedNow_ = 0;
    }

private:
    static inline int raisedNow_ = 0;
    static inline int round_ = 1;  // a flag that was raised in an earlier round is down

    int raisedIn_ = 0;
};
