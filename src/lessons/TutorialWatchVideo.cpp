#include "lessons/TutorialWatchVideo.h"

#include "core/screen/Layer.h"
#include "engine/touch/Button.h"
#include "ui/popups/PopupMotion.h"

namespace {
constexpr LessonStep kSteps[] = {{
    .number = 0,
    .words = "Tutorial124",
    .lit = [] { return LessonStep::Things{TutorialWatchVideo::instance->button}; },
    .hasHand = false,
    .learnt = TutorialWatchVideo::kKey,
    .event = 6,
    .also = [](LessonPanel& panel) { panel.bystander = TutorialWatchVideo::instance->guest; },
}};
}  // namespace

TutorialWatchVideo::TutorialWatchVideo() : Lesson({}, kSteps) {}

// While the button pops up nothing can be tapped, so that the player doesn't miss the lesson. Then the cook leaves the
// place where he was cheering.
Task TutorialWatchVideo::Explain() {
    isTutorial = true;
    Cook().Wait();
    co_await RealSeconds(PopupMotion::timeStart + PopupMotion::timeStart2);
    cheering->Hide();
    SetStep(0);
    button->drawOrder = Layer::OverLesson;  // above what takes all other taps; the teacher puts it back
    button->GetOrAdd<Button>().onClick.emplace_back([lesson = Ref(*this)] {
        if (lesson) lesson->FinishTutorial(kKey);
    });
}

void TutorialWatchVideo::Leave() {
    cheering->Show();
    object.Destroy();
}
