// After the third evening the cook offers a video that doubles its coins. A tap anywhere else declines.
#pragma once

#include "engine/time/Task.h"
#include "lessons/Lesson.h"

class TutorialWatchVideo final : public Lesson<TutorialWatchVideo> {
public:
    static constexpr std::string_view kKey = "TutorialWatchVideo";
    static constexpr int kLevel = 3;

    TutorialWatchVideo();

    Task Offer(Object& button, Object& cheering, Object& guest);
    void Leave() override;

private:
    LessonPanel PanelOf(const LessonStep& step) const override;

    Ref<Object> cheering_, guest_;
};
