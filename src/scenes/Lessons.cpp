#include "scenes/Lessons.h"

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
}  // namespace

void RegisterLessons() {
    Template::Register({"Prefab/Tutorial/Kitchen", "screens/lesson", FirstEvenings});
    Template::Register({"Prefab/Tutorial/TutorialBurn", "screens/lesson", Explained<TutorialBurn>});
    Template::Register({"Prefab/Tutorial/TutorialCustomer", "screens/lesson", Explained<TutorialCustomer>});
    Template::Register({"Prefab/Tutorial/TutorialTrash", "screens/lesson", Explained<TutorialTrash>});
}
