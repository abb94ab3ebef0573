// The lessons of the map: what a level's screen tells, how boosters help, a lost heart, and the way to more stars and
// the next restaurant. The cook explains, and a tap goes on.
#pragma once

#include <optional>

#include "core/state/Remembered.h"
#include "engine/time/Task.h"
#include "lessons/Lesson.h"
#include "lessons/MapStep.h"

class TutorialMap final : public Lesson<TutorialMap> {
public:
    static inline LessonFlag& isTutorialMap = isTutorial;
    static inline int& currentStep = CurrentStep;

    TutorialMap();

    bool Begin(int step);  // the lesson that begins with this step, or the rest of it after a look at the upgrades
    void Leave() override;

    // What a tap on a lit thing does: see the table of steps.
    static void ClickUsedBoost(Booster booster);
    static void CollectFirstLollipops();
    static void ClickNextLevel();
    static void ScreenUpgrade();
    static void LookAtUpgrades();  // the lesson waits until the player is back
    static void LoadDecorateScene1();
    static void ClickPlay();
    static void ClickStep22();  // opens the second restaurant's popup
    static void ClickStep23();  // opens the second restaurant
    static void ClickStep44();  // all restaurants slide in, or away
    static void onClickSpinButton();
    static void ShowGiftBoxRate();
    static void ClickbtnSureStep5();   // goes to the store's page to rate the game
    static void ClickbtnLaterStep5();  // doesn't rate the game today
    static void ShowPopupRate();
    static void ClickOpenEndless();
    static void ClickPlayEndless();

    void OnDestroy() override { LowerFlags(); }

private:
    static inline Remembered<std::optional<int>> leftForUpgrades_;  // the step that the player comes back to

    static void LowerFlags();
    static void FinishRating();
    void Enter(int step) override { SayWhenReady(*Row(step)); }
    Task SayWhenReady(const LessonStep& step);
    Task GoToFirstStreet();
    LessonPanel PanelOf(const LessonStep& step) const override;
};
