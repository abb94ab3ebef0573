// A lesson: a table of steps, and a state that lasts only as long as the lesson. At each step the cook says what its
// row holds; a tap on his words, or what the player does, leads to the next step.
//
//     class TutorialUpgrade final : public Lesson<TutorialUpgrade> …
//     TutorialUpgrade::TutorialUpgrade() : Lesson("Tutorial12", kSteps) {}  // how the keys of its words begin
#pragma once

#include <algorithm>
#include <span>
#include <utility>

#include "ads/QuenorAnalyticsManager.h"
#include "core/state/LessonFlag.h"
#include "core/wallet/GameConstan.h"
#include "lessons/LessonStep.h"
#include "lessons/Teacher.h"

template <class T>
inline LessonFlag OwnState;

// The state of a lesson that lower rooms have to know of lies in a lower room, such as DecorateNews::isTutorial.
template <class T, LessonFlag& state = OwnState<T>>
class Lesson : public Component {
public:
    static inline Ref<T> instance;
    static inline LessonFlag& isTutorial = state;
    static inline int& CurrentStep = state.step;

    // This lesson is still to be taught.
    static bool HasTutorial(std::string_view style) { return !GameConstan::Knows(style); }

    // The thing that the lesson is about, where no table can name it.
    Ref<Object> thing;

    void Explain(const Ref<Object>& what) {
        thing = what;
        SetStep(0);
    }
    bool SetStep(int step) {  // false: there is no such step
        if (!Row(step)) return false;
        isTutorial = true;
        CurrentStep = step;
        object.Show();
        Enter(step);
        return true;
    }

    // Ends the lesson for good: the player has learnt it.
    virtual void FinishTutorial(LessonStep::Key style) {
        GameConstan::Learn(style);
        Leave();
    }
    // Ends the lesson unlearnt, so it comes again another time.
    virtual void Leave() {
        object.Hide();
        isTutorial = false;
    }

    void OnEnable() override { instance = static_cast<T&>(*this); }
    void OnDestroy() override { isTutorial = false; }

protected:
    Lesson(std::string_view words, std::span<const LessonStep> steps) : words_(words), steps_(steps) {}

    // Shows a step. A lesson overrides this for a step before which something has to happen.
    virtual void Enter(int step) { Say(PanelOf(*Row(step))); }
    // What the cook shows in a step. A lesson overrides this for what no row can tell.
    virtual LessonPanel PanelOf(const LessonStep& step) const { return {step, words_, thing}; }

    void Say(LessonPanel panel) {
        if (panel.step.IsExplanation() && !panel.answers) panel.onward = [this, step = panel.step] { GoOn(step); };
        Cook().Show(panel);
        if (panel.step.event) QuenorAnalyticsManager::tutorial(panel.step.event);
    }

    const LessonStep* Row(int step) const {
        const auto row = std::ranges::find(steps_, step, &LessonStep::number);
        return row == steps_.end() ? nullptr : &*row;
    }
    Teacher& Cook() { return *object.Get<Teacher>(); }
    bool IsAt(int step) const { return isTutorial && CurrentStep == step; }

    const std::string_view words_;
    const std::span<const LessonStep> steps_;

private:
    void GoOn(const LessonStep& step) {
        if (!step.learnt.empty()) FinishTutorial(step.learnt);
        if (step.onward) step.onward();
        if (step.next != LessonStep::kNone && isTutorial) static_cast<T&>(*this).SetStep(step.next);
    }
};
