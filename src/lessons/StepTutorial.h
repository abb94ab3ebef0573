// A lesson in steps. Some the player asks for by a tap on the panel, others the kitchen: the bun is on the plate, the
// patty is done.
#pragma once

#include <fmt/format.h>

#include <algorithm>
#include <span>

#include "ads/QuenorAnalyticsManager.h"
#include "core/state/Remembered.h"
#include "lessons/Lesson.h"
#include "lessons/LessonStep.h"
#include "lessons/Teacher.h"
#include "level/ShiftLesson.h"

template <class T>
class StepTutorial : public Lesson<T>, public ShiftLesson {
public:
    static inline Ref<T> instance;
    static inline Remembered<int> CurrentStep;  // was asked for last, even if there is none of that number

    void FinishTutorial(std::string_view style) {
        this->isTutorial = false;
        Cook().LiftDark();
        this->object.Hide();
        GameConstan::Learn(style);
    }

    bool IsRunning() const override { return this->IsAlive() && this->isTutorial; }

    void OnEnable() override { instance = static_cast<T&>(*this); }

    void OnDestroy() override {
        if (instance && instance != static_cast<T*>(this)) return;
        this->isTutorial = false;
        CurrentStep = 0;
    }

protected:
    Teacher& Cook() { return *this->object.template Get<Teacher>(); }

    // The words belong to a place and a step: "Tutorial1" and 7 are "Tutorial107".
    static std::string Words(std::string_view place, int step) { return fmt::format("{}{:02}", place, step); }

    void ShowPanel(std::span<const LessonStep> steps, std::string_view place, bool isFoodDone = false) {
        const auto step = std::ranges::find(steps, *CurrentStep, &LessonStep::number);
        if (step == steps.end()) return;
        Teacher::Panel panel{.words = Words(place, step->number), .lit = step->Lit()};
        panel.hasHand = step->hasHand && (isFoodDone || !step->waitsForFood);
        panel.tapsTwice = step->tapsTwice;
        // What cooks has a ring of its own, that fills. The lesson's ring comes when there is something to tap.
        if (!panel.hasHand && !step->IsExplanation()) panel.lit.insert(panel.lit.begin(), nullptr);
        panel.isDark = step->isDark;
        panel.isSad = step->isSad;
        panel.hasSkip = step->isDark && !step->IsExplanation();
        T& lesson = static_cast<T&>(*this);
        if (step->next != LessonStep::kNone) panel.onward = [&lesson, next = step->next] { lesson.SetStep(next); };
        if (!step->learnt.empty()) panel.onward = [&lesson, style = step->learnt] { lesson.FinishTutorial(style); };
        Cook().Show(panel);
        if (step->event && !isFoodDone) QuenorAnalyticsManager::tutorial(step->event);
    }
};
