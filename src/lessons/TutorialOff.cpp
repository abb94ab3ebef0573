#include "lessons/TutorialOff.h"

void TutorialOff::OffTutorial() {
    if (finish) finish(styleStep);
}
