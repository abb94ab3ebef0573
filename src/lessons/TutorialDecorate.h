// The first visit to the diner's decoration: the player is given a little car, and has it finished at once.
#pragma once

#include "core/state/Remembered.h"
#include "decoration/DecorateNews.h"
#include "lessons/Lesson.h"

class Teacher;

class TutorialDecorate final : public Lesson<TutorialDecorate> {
public:
    enum Step { TapSpot, Buy, Admire, TapSite, Skip };  // as their texts are numbered

    static inline LessonFlag& isTutorial = DecorateNews::isTutorial;
    static inline Remembered<Step> CurrentStep;

    Ref<Teacher> teacher;

    void OnStart() override;
    void OnDestroy() override { isTutorial = false; }

private:
    void SetStep(Step step);
    void FollowPopup();
    void Unveil();
    void Leave();  // the lesson ends unlearnt, and comes again another time
    void FinishTutorial();
};
