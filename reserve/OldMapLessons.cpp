/*
 * Leads the player through the bonus lesson by numbered steps, and ends two other lessons. SetStep
 * chooses the panel and what stands out, OnFrame keeps other popups away while the lesson runs,
 * and FinishTutorialBonus records it as learnt and hides it.
 */
#include "reserve/OldMapLessons.h"

#include "core/state/UpgradeLesson.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Stage.h"
#include "events/wheel/WheelScene.h"
#include "lessons/TutorialMap.h"
#include "map/LoadData.h"
#include "map/UIComingSoon.h"
#include "map/UIWhatNews.h"
#include "reserve/OldMap.h"
#include "store/StarterPackControler.h"

namespace {
template <class... Popups>
void PutAway() {
    // The cast to a common base lets different popup types share one list; those not found are
    // null and skipped.
    for (Component* popup : {static_cast<Component*>(Stage::FindComponent<Popups>())...})
        if (popup) popup->object.Hide();
}
}  // namespace

void TutorialBonus::SetStep(int step) {
    currentStep = step;
    isTutorial = true;
    // The step is already stored by now, so one outside the list still counts but leaves the
    // panels as they are.
    if (step < 0 || step >= std::ssize(Tutorial)) return;
    for (int number = 0; const Ref<Object>& panel : Tutorial) panel->Show(number++ == step);
    if (step != 1 && step != 2) return;

    // Step 1 draws the bonus at 6 and its gem at 7; step 2 puts them at 1 and 2.
    const int order = step == 1 ? 6 : 1;
    lvBonus->drawOrder = order;
    if (Object* gem = lvBonus->Child("Bonuslv/BonusGem")) gem->drawOrder = order + 1;
    // Made once and then only shown or hidden.
    if (!handBonus) {
        handBonus = lvBonus->AddChild("handBonus");
        handBonus->position = {0, 15};
        Drawing::Build("screens/tip-hand", *handBonus);
    }
    handBonus->Show(step == 1);
}

void TutorialBonus::FinishTutorialBonus() {
    GameConstan::Learn(std::string_view("keyTutorialBonus"));
    isTutorial = false;
    object.Hide();
}

void TutorialBonus::OnStart() {
    intance = *this;
    if (LoadData::instance) LoadData::instance->comesFor.fromUgrade = false;
}

void TutorialBonus::OnFrame() {
    if (TutorialMap::instance) TutorialMap::instance->Leave();
    // Repeated each frame, since one of these may open at any time during the lesson.
    PutAway<StarterPackControler, UIComingSoon, UIWhatNews, WhatNew, WheelScene>();
}

void FinishTutorialBoost(std::string_view style) {
    Preferences::SetInt(style, 1);
    TutorialMap::isTutorialMap = false;
    UpgradeLesson::isTutorial = false;
}

void TutorialUnlockLevel::ClickButton() {
    constexpr int kFirstCard = 6;
    // At level 5 the levels are shown and the card lesson is marked; from 6 on the button only
    // hides this.
    if (GameConstan::GetLevelUnlock() < kFirstCard) {
        if (LoadData::instance) LoadData::instance->LoadShowLevel();
        Preferences::SetInt("TutorialCard", 1);
    }
    object.Hide();
}
