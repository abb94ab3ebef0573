// The lessons of the map: what a level's screen tells, how boosters help, a lost heart, and the way to more stars and
// the next restaurant. The cook explains, and a tap goes on.
#pragma once

#include <optional>

#include "core/rules/Openings.h"
#include "core/state/Remembered.h"
#include "engine/time/Task.h"
#include "lessons/Lesson.h"
#include "lessons/MapPanel.h"
#include "lessons/Teacher.h"
#include "map/MapNews.h"

class TutorialMap final : public Lesson<TutorialMap> {
public:
    static inline Ref<TutorialMap> instance;
    static inline LessonFlag& isTutorialMap = MapNews::isTutorialMap;
    static inline Remembered<int> currentStep;

    bool SetStep(int step);  // false: there is no such lesson, or no heart for its level
    bool Begin(int step);    // the lesson that begins with this step, or the rest of it after a look at the upgrades
    void Leave();            // the lesson ends unlearnt, and comes again another time

    void FinishTutorial(const Opening& lesson);  // the player has learnt it, and it doesn't come again

    // What a tap on a lit thing does: see the table of steps.
    static void ClickUsedBoost(Booster booster);
    void CollectFirstLollipops();
    void ClickNextLevel();
    void ScreenUpgrade();
    void LookAtUpgrades();  // the lesson waits until the player is back
    void LoadDecorateScene1();
    void ClickPlay();
    void ClickStep22();  // opens the second restaurant's popup
    void ClickStep23();  // opens the second restaurant
    void ClickStep44();  // all restaurants slide in, or away
    void onClickSpinButton();
    void ShowGiftBoxRate();
    void ClickbtnSureStep5();   // goes to the store's page to rate the game
    void ClickbtnLaterStep5();  // doesn't rate the game today
    void ShowPopupRate();
    void ClickOpenEndless();
    void ClickPlayEndless();

    void OnDestroy() override { LowerFlags(); }

private:
    static inline Remembered<std::optional<int>> leftForUpgrades_;  // the step that the player comes back to

    static void LowerFlags();
    void FinishRating();
    Task Explain();  // the current step
    Task GoToFirstStreet();
    Teacher::Panel PanelFor(const MapPanel& step, const Ref<Object>& lit);
};
