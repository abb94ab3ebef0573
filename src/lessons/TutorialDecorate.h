// The first visit to the diner's decoration: the player is given a little car, and has it finished at once.
#pragma once

#include "decoration/DecorateNews.h"
#include "lessons/Lesson.h"

class TutorialDecorate final : public Lesson<TutorialDecorate, DecorateNews::isTutorial> {
public:
    enum Step { TapSpot, Buy, Admire, TapSite, Skip };  // as their texts are numbered

    TutorialDecorate();

    void FinishTutorial(LessonStep::Key style) override;
    void Leave() override;
    void OnStart() override;

private:
    LessonPanel PanelOf(const LessonStep& step) const override;
    void FollowPopup();
    void Unveil();
};
