// Shows the player something: the room goes dark but for the things that matter, a hand points at what to tap, and the
// cook says a few words. What is in the light can be tapped as always; the dark keeps fingers off everything else.
#pragma once

#include <optional>
#include <vector>

#include "engine/stage/Object.h"
#include "engine/time/Tween.h"
#include "lessons/LessonPanel.h"
#include "lessons/LessonTaps.h"
#include "lessons/RingAndHand.h"
#include "lessons/Stand.h"

class Teacher final : public Component {
public:
    // These two hold for a whole lesson.
    bool hasCounter = true;   // there is a counter for the cook to stand behind
    bool interrupts = false;  // an evening goes on: taps meant for the stove shall not close the cook's words

    void Show(const LessonPanel& panel);
    void Wait();           // the lesson has nothing to show yet, and nothing can be tapped
    void WaitInTheDark();  // nothing can be tapped, and the dark room looks like it
    void WatchGuests();    // the kitchen is dark and can't be tapped: the player sees how pleased the guests are
    void FallSilent();     // what the cook said and showed last is gone
    void StepAside();      // nothing is seen of the lesson, and nothing can be tapped
    void LiftDark();       // the room grows light again, while the player may tap already
    void PutBack();        // puts everything that was lifted into the light back to where it was

    const Object* Shown() const { return pointer_.Shown(); }  // the thing with the ring around it
    bool AsksForTwoTaps() const { return panel_.step.tapsTwice; }

    void OnCreate() override;
    void OnFrame() override;
    void OnAway(bool away) override;
    void OnDisable() override;

private:
    struct Raised {
        Ref<Object> object;
        std::optional<int> before;
        bool isGuest = false;
    };

    enum Shade { InKitchen, Everywhere };

    void Darken(Shade shade);
    void Light();
    void Raise(Object& thing);
    void Enter();
    float Speak();  // returns the seconds until the words can be read
    void Point();
    float UnderHand(const Rect& hand) const;
    void FindPlace(bool isAnew);
    Stand::Speech Speech() const;
    float InTheWay(const Stand& stand, bool ofGuestsToo) const;
    void StandAt(const Stand& stand);

    RingAndHand pointer_;
    LessonTaps taps_{pointer_};
    Tween rising_;
    Ref<Object> dark_, cover_, cook_, figure_, bubble_, ok_, skip_;
    LessonPanel panel_;  // what the cook said and showed last
    std::vector<Raised> raised_;
    Rect finger_;  // where the player's finger was when the cook began to speak
    Stand stand_;
    Rect roomForWords_;                  // the text's place in the bubble, as drawn
    float screenWidth_ = Canvas::width;  // the width for which the cook has found his place
};
