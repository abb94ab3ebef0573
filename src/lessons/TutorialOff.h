// The button that leaves a lesson of the first evenings, for players who know the game already. Its two arrows could
// also mean "faster": the first tap only asks, and a second one confirms.
#pragma once

#include <functional>
#include <string>

#include "engine/stage/Object.h"
#include "ui/popups/Calm.h"

class TutorialOff final : public Component {
public:
    std::string styleStep;                           // what the lesson teaches
    std::function<void(const std::string&)> finish;  // ends the lesson under that key

    void OnEnable() override { ForgetQuestion(); }
    void Ask();
    void OffTutorial();

private:
    void ForgetQuestion() { question_->Hide(); }

    Ref<Object> question_ = object["Question"];
    Calm calm_;
};
