// The button that leaves a lesson of the first evenings, for whoever knows it already.
#pragma once

#include <string>

#include "engine/stage/Object.h"

class TutorialOff final : public Component {
public:
    int step = 0;           // some steps teach something of their own,
    std::string styleStep;  // the others this

    void OffTutorial();
};
