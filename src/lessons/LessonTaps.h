// What a tap means while the cook explains something. At first it means nothing, so that his words can be read; later
// it closes them, or does what he shows.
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
    // The cook begins to speak, and can be read after so many seconds. Without a way onward, the thing that he shows
    // answers taps by itself. interrupts: the player is in the middle of an evening, and still tapping at the stove.
    void Expect(const LessonPanel& panel, bool interrupts, float isReadAfter);
    void ExpectNothing() { onward_ = nullptr; }
    void Watch();      // to be called in each frame
    void BeginAnew();  // the player has looked elsewhere, and has to read the words again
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
