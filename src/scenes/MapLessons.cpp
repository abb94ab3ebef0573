// The cook who explains the map.
#include "core/support/Registration.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Template.h"
#include "lessons/MapLessonsDue.h"
#include "lessons/Teacher.h"
#include "lessons/TutorialMap.h"
#include "scenes/Map.h"
#include "ui/effects/Tie.h"

namespace {
// Draws the lesson's template. TutorialMap has to be added here, because WaitOnMap takes it from
// each copy and dereferences it at once.
void Lessons(Object& drawn) {
    drawn.Add<Teacher>().hasCounter = false;
    drawn.Add<TutorialMap>();

    Object& answers = drawn["Bubble"].AddChild("Answers");
    Drawing::Build("screens/lesson-rate", answers);
    answers.Hide();
    Tie(answers["btnSure"], TutorialMap::ClickbtnSureStep5);
    Tie(answers["btnLate"], TutorialMap::ClickbtnLaterStep5);
}

// The copy waits hidden on the canvas. TutorialMap::instance is set before any arrival turn runs,
// so other features can start their own step through it, as the night shift does.
void WaitOnMap(Object& canvas, LoadData& arrival) {
    TutorialMap::instance = Template::Find("Prefab/Tutorial/Map")->CopyHidden(canvas).Get<TutorialMap>();
    TeachWhenDue(*TutorialMap::instance, arrival);
}
}  // namespace

const Registration kMapLessons([] {
    Template::Register({"Prefab/Tutorial/Map", "screens/lesson", Lessons});
    MapIsBuilt.Listen(WaitOnMap);
});
