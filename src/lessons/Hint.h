// Explains something when it happens for the first time, while the level waits. If an end screen takes the hint away,
// it comes again another time.
#pragma once

#include "core/screen/SceneHandle.h"
#include "core/state/Pause.h"
#include "engine/stage/Template.h"
#include "lessons/EveningLesson.h"
#include "level/Mishaps.h"
#include "level/ShiftNews.h"

template <class T>
class Hint : public EveningLesson<T> {
public:
    static inline Ref<T>& intance = Lesson<T>::instance;

    static void Register() {
        Template::Register({Name(), "screens/lesson", [](Object& drawn) {
                                drawn.Add<Teacher>();
                                drawn.Add<T>();
                            }});
    }
    // Opens the hint. Null: the player knows it already.
    static T* Open() {
        if (intance || !T::HasTutorial(T::kKey)) return nullptr;
        Object* hint = SceneHandle::Open(Name());
        return hint ? hint->Get<T>() : nullptr;
    }

    void Finish() { FinishTutorial(T::kKey); }
    // Mishaps that the hint has excused count from now on.
    void FinishTutorial(LessonStep::Key style) override {
        Lesson<T>::FinishTutorial(style);
        for (const auto mishap : {LevelRun::NoBurn, LevelRun::NoTrash})
            if (this->Excuses(mishap)) Mishaps::Judge(mishap);
    }
    void Leave() override { this->object.Destroy(); }

    bool HoldsGuestsBack(int) const override { return true; }

    void OnCreate() override {
        this->object.template Add<Pause>(Pause::Play);
        this->Cook().interrupts = true;
        ShiftNews::Ending.Listen(*this, [this] { Leave(); });
    }
    void OnEnable() override {
        Lesson<T>::OnEnable();
        this->isTutorial = true;
    }

protected:
    using EveningLesson<T>::EveningLesson;

private:
    static std::string Name() { return std::string("Prefab/Tutorial/").append(T::kKey); }
};
