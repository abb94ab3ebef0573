// What a tap means while the cook explains something: at first nothing, so that his words can be read; then it goes on,
// or does what he shows, also if it lands a little beside that.
#pragma once

#include <functional>

#include "engine/stage/Object.h"
#include "lessons/LessonPanel.h"
#include "lessons/RingAndHand.h"
#include "ui/popups/Calm.h"

class LessonTaps {
public:
    explicit LessonTaps(RingAndHand& pointer) : pointer_(pointer) {}

    void Take(Object& dark, Object& cover, Object& ok);
    // The cook begins to speak, and can be read after some seconds. Without a way onward, what he shows answers by
    // itself. If he interrupts an evening, the player is still tapping at the stove.
    void Expect(const LessonPanel& panel, bool interrupts, float isReadAfter);
    void ExpectNothing() { onward_ = nullptr; }
    void Watch();      // each frame
    void BeginAnew();  // the player has looked elsewhere
    bool IsHeard() const;

private:
    void TapOnWords();
    void TapOnDark(Vec2 at);
    bool MayGoOn(Vec2 at) const;
    void ShowTheWay();    // after a tap elsewhere: draws the eye to what should be tapped
    bool IsSeen() const;  // the bubble stands long enough to be noticed by a player who taps wildly

    RingAndHand& pointer_;
    Ref<Object> ok_;
    std::function<void()> onward_;
    LessonPanel::Byway byway_;
    bool interrupts_ = false;
    double since_ = 0;
    Calm calm_;
};
