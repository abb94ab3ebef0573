#include "scenes/Lessons.h"

#include "engine/stage/Template.h"
#include "lessons/Hints.h"
#include "lessons/Teacher.h"

namespace {
template <class T>
void Explained(Object& drawn) {
    drawn.Add<Teacher>();
    drawn.Add<T>();
}
}  // namespace

void RegisterLessons() {
    Template::Register({"Prefab/Tutorial/TutorialBurn", "screens/lesson", Explained<TutorialBurn>});
    Template::Register({"Prefab/Tutorial/TutorialCustomer", "screens/lesson", Explained<TutorialCustomer>});
    Template::Register({"Prefab/Tutorial/TutorialTrash", "screens/lesson", Explained<TutorialTrash>});
}
