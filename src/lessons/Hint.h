// What is explained when it happens for the first time. The level waits for it; an end screen takes it away, and it
// comes again another time.
#pragma once

#include "core/state/Pause.h"
#include "lessons/Lesson.h"
#include "lessons/Teacher.h"
#include "level/ShiftLesson.h"
#include "level/ShiftNews.h"

template <class T>
class Hint : public Lesson<T>, public ShiftLesson {
public:
    static inline Ref<T> intance;

    bool IsRunning() const override { return this->IsActive(); }
    bool HoldsGuestsBack(int) const override { return true; }

    void OnCreate() override {
        this->object.template Add<Pause>(Pause::Play);
        this->object.template Get<Teacher>()->interrupts = true;
        ShiftNews::Ending.Listen(*this, [this] { this->object.Destroy(); });
    }
    void OnEnable() override {
        intance = static_cast<T&>(*this);
        this->isTutorial = true;
    }
    void OnDisable() override { this->isTutorial = false; }

protected:
    void Learnt() {
        GameConstan::Learn(T::kKey);
        this->object.Destroy();
    }
};
