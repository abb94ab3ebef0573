// When the store has its first gift ready, the cook points at it.
#pragma once

#include "lessons/Lesson.h"

class TutorialIAP final : public Lesson<TutorialIAP> {
public:
    static constexpr std::string_view kKey = "TutorialIAP";

    explicit TutorialIAP(std::span<const LessonStep> steps) : Lesson({}, steps) {}

    void Leave() override { object.Destroy(); }
};
