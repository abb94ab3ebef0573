// The flag that a tutorial raises while it runs. Each has one of its own; all of them together tell whether the player
// is being taught anything at all.
//
//     static inline LessonFlag isTutorial;
#pragma once

class LessonFlag {
public:
    LessonFlag() = default;
    LessonFlag(const LessonFlag&) = delete;
    LessonFlag& operator=(const LessonFlag&) = delete;

    LessonFlag& operator=(bool raised) {
        raisedNow_ += static_cast<int>(raised) - static_cast<int>(raised_);
        raised_ = raised;
        return *this;
    }
    operator bool() const { return raised_; }

    static bool AnyRaised() { return raisedNow_ > 0; }

private:
    static inline int raisedNow_ = 0;

    bool raised_ = false;
};
