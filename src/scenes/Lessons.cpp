#include "scenes/Lessons.h"

#include "engine/stage/Graphic.h"
#include "engine/stage/Template.h"
#include "kitchens/burger/TutorialController.h"
#include "lessons/Hints.h"
#include "lessons/Teacher.h"
#include "lessons/TutorialOff.h"
#include "scenes/Press.h"

namespace {
template <class T>
void Explained(Object& drawn) {
    drawn.Add<Teacher>();
    drawn.Add<T>();
}

void FirstEvenings(Object& drawn) {
    Explained<TutorialController>(drawn);
    Object& skip = drawn["Bubble/btnSkip"];
    auto& off = skip.Add<TutorialOff>();
    Press(skip, [&off] { off.OffTutorial(); });
}

// The drawn hand only points; this is what the finger meets.
void BurnHint(Object& drawn) {
    drawn.Add<Teacher>();
    Object& hand = drawn.AddChild("hand");
    hand.drawOrder = Teacher::Words;
    hand.rect = Rect::Around({}, {130, 130});
    hand.Add<Area>();
    drawn.Add<TutorialBurn>().hand = hand.Add<Button>();
}
}  // namespace

void RegisterLessons() {
    Template::Register({"Prefab/Tutorial/Kitchen", "screens/lesson", FirstEvenings});
    Template::Register({"Prefab/Tutorial/TutorialBurn", "screens/lesson", BurnHint});
    Template::Register({"Prefab/Tutorial/TutorialCustomer", "screens/lesson", Explained<TutorialCustomer>});
    Template::Register({"Prefab/Tutorial/TutorialTrash", "screens/lesson", Explained<TutorialTrash>});
}
