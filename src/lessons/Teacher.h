// Shows the player something: the room goes dark but for the things that matter, a hand points at what to tap, and the
// cook says a few words. What is in the light can be tapped as always; the dark keeps fingers off everything else.
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/stage/Object.h"
#include "engine/time/Tween.h"
#include "lessons/LessonTaps.h"
#include "lessons/RingAndHand.h"
#include "lessons/Stand.h"

class Teacher final : public Component {
public:
    struct Panel {
        std::string words;                  // the key of a text
        std::vector<Ref<Object>> lit = {};  // the hand points at the first, if that is something
        std::function<void()> onward = {};  // on a tap, anywhere if there is an OK; none: what is lit answers itself
        bool hasHand = true;                // to be tapped, or soon to be
        bool isDark = true;                 // no: the guests are there to be watched, and only the kitchen is dark
        bool hasSkip = false;
        bool hasOk = true;                       // if a tap leads onward
        Ref<Object> answers = {};                // a part of the bubble, in the place of its button
        std::string said = {};                   // the words, where they are more than the text of their key
        std::vector<Ref<Object>> inTheWay = {};  // would peep out behind him or his words, and is not seen meanwhile
        bool isFramed = false;                   // a circle would cut the corners off what he shows
        bool isSad = false;                      // bad news
    };

    // What a lesson lifts above the kitchen. Dishes on their way to a customer fly at 4, the combo's hearts beat at 8.
    enum Order { Dark = 3, Lit = 5, Said = 6 };

    bool hasCounter = true;     // for the cook to stand behind
    bool tapsTwice = false;     // his hand
    bool isAbovePanel = false;  // that leaves no room for him: he makes himself small
    bool interrupts = false;    // an evening: whoever is still tapping at the stove shall not close his words unread
    bool isInColumn = false;    // on the right of something large: his words are below him, in short lines
    Ref<Object> bystander;      // in the dark, but he doesn't stand in front of him

    void Show(const Panel& panel);
    void Wait();           // nothing to see yet, and nothing to tap
    void WaitInTheDark();  // … in a room that doesn't look as if there were
    void WatchGuests();    // … but how pleased they are
    void FallSilent();     // what he said and showed last is over
    void StepAside();      // nothing is seen of the lesson, and nothing can be tapped
    void PutBack();        // everything is where it was

    const Object* Shown() const { return pointer_.Shown(); }  // in the ring

    void OnCreate() override;
    void OnFrame() override;
    void OnDisable() override;

private:
    struct Raised {
        Ref<Object> object;
        std::optional<int> before;
        bool isGuest = false;
    };

    enum Shade { InKitchen, Everywhere };

    void Darken(Shade shade);
    void Light(const Panel& panel);
    void Raise(Object& thing);
    void Enter();
    void Speak(bool isSad);
    void Point();
    float UnderHand(const Rect& hand) const;
    void FindPlace(bool isAnew);
    Stand::Speech Speech() const;
    float InTheWay(const Stand& stand, bool ofGuestsToo) const;
    void StandAt(const Stand& stand);

    RingAndHand pointer_;
    LessonTaps taps_{pointer_};
    Tween rising_;
    Ref<Object> dark_, cover_, cook_, figure_, bubble_, ok_, skip_, answers_;
    std::vector<Raised> raised_;
    std::vector<Ref<Object>> unseen_;
    Rect finger_;  // where it was when he began to speak
    Stand stand_;
    Rect roomForWords_;                  // as drawn
    float screenWidth_ = Canvas::width;  // for which he has found his place
};
