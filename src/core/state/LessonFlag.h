// The flag that a tutorial raises while it runs. Each has one of its own; all of them together tell whether any lesson
// runs.
//
//     static inline LessonFlag isTutorial;
#pragma once

class LessonFlag {
public:
    LessonFlag() = default;
    LessonFlag(const LessonFlag&) = delete;
    LessonFlag& operator=(const LessonFlag&) = delete;

    LessonFlag& operator=(bool raised) {
        raisedNow_ += static_cast<int>(raised) - static_cast<int>(static_cast<bool>(*this));
        raisedIn_ = raised ? round_ : 0;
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
