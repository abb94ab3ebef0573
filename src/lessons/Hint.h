// What is explained when it happens for the first time. Whoever sees it happen pauses the level, raises the flag and
// copies the hint's template.
#pragma once

#include "lessons/Lesson.h"

template <class T>
class Hint : public Lesson<T> {
public:
    static inline Ref<T> intance;

    // An end screen has opened over it. The hint comes again another time.
    static void TakeAway() {
        Lesson<T>::isTutorial = false;
        if (intance) intance->object.Destroy();
    }

    void OnEnable() override {
        intance = static_cast<T&>(*this);
        this->isTutorial = true;
    }
    void OnDestroy() override {
        if (!intance || intance == static_cast<T*>(this)) this->isTutorial = false;
    }
};
