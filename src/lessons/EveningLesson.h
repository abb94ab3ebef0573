// A lesson in the middle of an evening, which stands still until the lesson ends.
#pragma once

#include "lessons/Lesson.h"
#include "level/ShiftLesson.h"

template <class T>
class EveningLesson : public Lesson<T>, public ShiftLesson {
public:
    bool IsRunning() const override { return this->IsAlive() && this->isTutorial; }

    void Leave() override {
        this->Cook().LiftDark();
        Lesson<T>::Leave();
    }

protected:
    using Lesson<T>::Lesson;
};
