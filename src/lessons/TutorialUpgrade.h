// The lessons in the shop of upgrades: the first pan is bought and the first plate given away; and after a lost level
// there are coins to do better with, and another plate if that is on sale.
#pragma once

#include "core/state/UpgradeLesson.h"
#include "engine/time/Task.h"
#include "lessons/Lesson.h"

class TutorialUpgrade final : public Lesson<TutorialUpgrade, UpgradeLesson::isTutorial> {
public:
    static constexpr int kConsolation = 500;  // coins

    TutorialUpgrade();

    // The coins are paid as soon as the cook promises them, so a player who leaves then has them.
    static void PayConsolation(const Object& cook);

    void Leave() override;
    void OnStart() override;

private:
    void Enter(int step) override;
    Task SayWhenReady(const LessonStep& step);
};
