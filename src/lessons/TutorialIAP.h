// When the store has its first gift ready, the cook points at it.
#pragma once

#include "lessons/Lesson.h"
#include "map/MapNews.h"

class TutorialIAP final : public Lesson<TutorialIAP> {
public:
    static constexpr const char* kKey = "TutorialIAP";

    void FinishTutorialIAP() {
        Learn(kKey);
        object.Destroy();
    }

    void OnEnable() override { MapNews::isTutorialMap = true; }
    void OnDisable() override { MapNews::isTutorialMap = false; }
};
