// The lessons in the shop of upgrades: the first pan is bought and the first plate given away; and after a lost level
// there are coins to do better with, and another plate if that is on sale.
#pragma once

#include "core/rules/Openings.h"
#include "core/state/UpgradeLesson.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"

class TutorialUpgrade final : public Component, public UpgradeLesson {
public:
    static inline Ref<TutorialUpgrade> instance;
    static constexpr int kConsolation = 500;  // coins

    Ref<Object> panels;  // with their Teacher

    void SetStep(int step);
    void FinishTutorial() { Finish(Feature::Upgrades); }
    void FinishTutorialLost() { Finish(Feature::Consolation); }
    // The coins are paid as soon as the cook promises them, so a player who leaves then has them.
    static void PayConsolation(const Object& cook);

    void OnStart() override;
    void OnDestroy() override { isTutorial = false; }

private:
    Task Explain();
    void Finish(const Opening& lesson);
    void LetThemShop();
};
