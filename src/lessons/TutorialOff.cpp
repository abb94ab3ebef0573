/*
 * Shows the question for four seconds of real time, in which a further accepted tap ends the
 * lesson.
 */
#include "lessons/TutorialOff.h"

void TutorialOff::Ask() {
    constexpr float kReading = 4;
    if (question_->IsShown()) {
        if (calm_.TakesTap()) OffTutorial();
        return;
    }
    question_->Show();
    calm_.Await(Calm::kAgain);
    After(kReading, &TutorialOff::ForgetQuestion, Clock::Real);
}

void TutorialOff::OffTutorial() {
    if (finish) finish(styleStep);
}
