// When the store has its first gift ready, the cook points at it.
#pragma once

#include "lessons/Lesson.h"
#include "map/MapNews.h"

class TutorialIAP final : public Lesson<TutorialIAP> {
public:
    static constexpr std::string_view kKey = "TutorialIAP";

    void FinishTutorialIAP() {
        GameConstan::Learn(kKey);
        object.Destroy();
    }

    void OnEnable() override { MapNews::isTutorialMap = true; }
    void OnDisable() override { MapNews::isTutorialMap = false; }
};
