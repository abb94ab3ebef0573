#include "lessons/TutorialDecorate.h"

#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameUtils.h"
#include "decoration/BuyTimeDecorate.h"
#include "decoration/ClickDecorate.h"
#include "decoration/DecorateManager.h"
#include "decoration/DiningRoom.h"
#include "decoration/InforDecorate.h"
#include "decoration/UIDecorateControl.h"

namespace {
using enum TutorialDecorate::Step;
using Things = LessonStep::Things;
constexpr Decorate_Type kCar = ClickDecorate::kPresent;

// Ends this lesson and the one on the map that has led here.
void LearnAll() {
    for (const Feature lesson : {Feature::FirstPiece, Feature::Decoration}) GameConstan::Learn(lesson);
}

// Progress from another device may end at the level that brings decorating. If the car isn't there, the lesson begins
// anew.
const Registration kSkipped([] {
    GameUtils::lessonsAreSkipped.Listen([](int level) {
        if (level != Opening(Feature::Decoration).level) return;
        const DecorateData& diner = DecorateData::Of(Restaurants.front());
        if (diner.GetValues(kCar, 1)) return LearnAll();
        diner.Forget(kCar, 1);
        GameConstan::Forget(Feature::FirstPiece);
    });
});

UIDecorateControl& Display() { return *UIDecorateControl::instace; }
Things Car() { return {Display().SpotOf(kCar)->object}; }
Things CarAndComfort() { return {Display().SpotOf(kCar)->object, Display().txtPercentCoin->object}; }
Things Present() {
    const Ref<Object>& button = Display().popupDecorate->cards[1].btnPay;
    return {button, button->Parent()};
}
Things WhatIsBuilt() {
    const BuyTimeDecorate& popup = *Display().popupBuyTime;
    return {popup.btnSkip, popup.imgItem->object.Parent(), popup.object["panelObject/Bar"]};
}

constexpr LessonStep kSteps[] = {
    {.number = TapSpot, .lit = Car},
    {.number = Buy, .lit = Present, .where = LessonStep::AbovePanel},
    {.number = TapSite, .lit = Car},
    {.number = Skip, .lit = WhatIsBuilt, .where = LessonStep::AbovePanel},
    // Only the kitchen is dark, so that the player sees the guests, too.
    {.number = Admire,
     .lit = CarAndComfort,
     .hasHand = false,
     .learnt = Feature::FirstPiece,
     .event = 11,
     .isDark = false},
};
}  // namespace

TutorialDecorate::TutorialDecorate() : Lesson("Tutorial13", kSteps) {}

void TutorialDecorate::OnStart() {
    const DecorateData& data = Display().data;
    const bool hasCar = data.GetValues(kCar, 1);
    if (hasCar ? data.LookWithTimer(kCar) != 1 : GameConstan::Knows(Feature::FirstPiece))
        return FinishTutorial(Feature::FirstPiece);

    SetStep(hasCar ? TapSite : TapSpot);
    const auto onward = [this](Step step) {
        if (isTutorial) SetStep(step);
    };
    DecorateNews::spotTapped.Listen(*this, [this] { FollowPopup(); });
    DecorateNews::bought.Listen(*this, [onward](bool isConverted) { onward(isConverted ? Admire : TapSite); });
    DecorateNews::skipped.Listen(*this, [this] { Unveil(); });
    DecorateNews::unveiled.Listen(*this, [onward] { onward(Admire); });
    DecorateNews::built.Listen(*this, [this] {
        if (isTutorial) FinishTutorial(Feature::FirstPiece);
    });
}

LessonPanel TutorialDecorate::PanelOf(const LessonStep& step) const {
    LessonPanel panel = Lesson::PanelOf(step);
    panel.bystander = Display().btnUpgrade;  // the cook leaves this end of the counter free, as the hand points there
    return panel;
}

// The first piece comes out of a present, like all later ones. A player who leaves now needs no further lesson.
void TutorialDecorate::Unveil() {
    if (!isTutorial) return;
    LearnAll();
    CurrentStep = Admire;
    Cook().StepAside();  // until the cook praises the new piece, there is nothing else to do
    ClickDecorate& car = *Display().SpotOf(kCar);
    car.isWrapped = true;
    car.RefeshItem();
    Display().RunEffectDecorateDone(car);
}

void TutorialDecorate::FollowPopup() {
    if (!isTutorial) return;
    if (Display().popupBuyTime->object.IsShown()) SetStep(Skip);
    else if (Display().popupDecorate->object.IsShown()) SetStep(Buy);
    else Leave();
}

void TutorialDecorate::Leave() {
    Lesson::Leave();
    Display().room->StepBack();
}

void TutorialDecorate::FinishTutorial(LessonStep::Key) {
    LearnAll();
    Leave();
}
