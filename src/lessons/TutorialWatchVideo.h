// After the third evening: a video doubles its coins. A tap anywhere else closes it.
#pragma once

#include "ads/QuenorAnalyticsManager.h"
#include "core/screen/Layer.h"
#include "engine/time/Task.h"
#include "engine/touch/Button.h"
#include "lessons/Lesson.h"
#include "lessons/Teacher.h"
#include "ui/popups/PopupMotion.h"

class TutorialWatchVideo final : public Lesson<TutorialWatchVideo> {
public:
    static constexpr std::string_view kKey = "TutorialWatchVideo";
    static constexpr int kLevel = 3;

    // While the button pops up nothing can be tapped, so that the player doesn't miss the lesson. Then the cook leaves
    // the place where he was cheering.
    Task Explain(Object& button, Object& cheering, Object& guest) {
        isTutorial = true;
        object.Get<Teacher>()->Wait();
        co_await RealSeconds(PopupMotion::timeStart + PopupMotion::timeStart2);
        cheering_ = cheering;
        cheering.Hide();
        object.Get<Teacher>()->Show({.words = "Tutorial124",
                                     .lit = {button},
                                     .onward = [this] { Learnt(); },
                                     .hasHand = false,
                                     .bystander = guest});
        button.drawOrder = Layer::OverLesson;  // above what takes all other taps; the teacher puts it back
        button.GetOrAdd<Button>().onClick.emplace_back([lesson = Ref(*this)] {
            if (lesson) lesson->Learnt();
        });
        QuenorAnalyticsManager::tutorial(6);
    }

    void OnDestroy() override { isTutorial = false; }

private:
    void Learnt() {
        GameConstan::Learn(kKey);
        if (cheering_) cheering_->Show();
        object.Destroy();
    }

    Ref<Object> cheering_;
};
