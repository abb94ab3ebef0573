// The button that leaves a lesson of the first evenings, for whoever knows it already.
#pragma once

#include <functional>
#include <string>

#include "engine/stage/Object.h"

class TutorialOff final : public Component {
public:
    int step = 0;                                    // some steps teach something of their own,
    std::string styleStep;                           // the others this
    std::function<void(const std::string&)> finish;  // ends the lesson under that key

    bool HasOwnKey() const;  // at this step it would not remember styleStep
    void OffTutorial();
};
