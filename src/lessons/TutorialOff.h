// The button that leaves a lesson of the first evenings, for players who know it already.
#pragma once

#include <functional>
#include <string>

#include "engine/stage/Object.h"

class TutorialOff final : public Component {
public:
    std::string styleStep;                           // what the lesson teaches
    std::function<void(const std::string&)> finish;  // ends the lesson under that key

    void OffTutorial();
};
