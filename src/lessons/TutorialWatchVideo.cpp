#include "lessons/TutorialWatchVideo.h"

#include "core/screen/Layer.h"
#include "engine/touch/Button.h"
#include "ui/popups/PopupMotion.h"

namespace {
constexpr LessonStep kSteps[] = {
    {.words = "Tutorial124", .hasHand = false, .learnt = TutorialWatchVideo::kKey, .event = 6}};
}

TutorialWatchVideo::TutorialWatchVideo() : Lesson({}, kSteps) {}

// While the button pops up nothing can be tapped, so that the player doesn't miss the lesson. Then the cook leaves the
// place where he was cheering.
Task TutorialWatchVideo::Offer(Object& button, Object& cheering, Object& guest) {
    isTutorial = true;
    Cook().Wait();
    co_await RealSeconds(PopupMotion::timeStart + PopupMotion::timeStart2);
    cheering_ = cheering;
    guest_ = guest;
    cheering.Hide();
    Explain(button);
    button.drawOrder = Layer::OverLesson;  // above what takes all other taps; the teacher puts it back
    button.GetOrAdd<Button>().onClick.emplace_back([lesson = Ref(*this)] {
        if (lesson) lesson->FinishTutorial(kKey);
    });
}

LessonPanel TutorialWatchVideo::PanelOf(const LessonStep& step) const {
    LessonPanel panel = Lesson::PanelOf(step);
    panel.bystander = guest_;
    return panel;
}

void TutorialWatchVideo::Leave() {
    if (cheering_) cheering_->Show();
    object.Destroy();
}
