#include "lessons/TutorialDecorate.h"

#include <fmt/format.h>

#include "ads/QuenorAnalyticsManager.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameUtils.h"
#include "decoration/BuyTimeDecorate.h"
#include "decoration/ClickDecorate.h"
#include "decoration/DecorateManager.h"
#include "decoration/DiningRoom.h"
#include "decoration/UIDecorateControl.h"
#include "lessons/Teacher.h"

namespace {
constexpr Decorate_Type kCar = ClickDecorate::kPresent;

// Ends both lessons: this one, and the map's, which has led here.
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

std::vector<Ref<Object>> LitIn(TutorialDecorate::Step step) {
    const UIDecorateControl& display = *UIDecorateControl::instace;
    Object& car = display.SpotOf(kCar)->object;
    const DecorateManager::Card& present = display.popupDecorate->cards[1];
    switch (step) {
        case TutorialDecorate::Buy: return {present.btnPay, present.btnPay->Parent()};
        case TutorialDecorate::Skip:
            return {display.popupBuyTime->btnSkip, display.popupBuyTime->imgItem->object.Parent(),
                    display.popupBuyTime->object["panelObject/Bar"]};
        case TutorialDecorate::Admire: return {car, display.txtPercentCoin->object.Parent()};
        default: return {car};
    }
}
}  // namespace

void TutorialDecorate::OnStart() {
    const DecorateData& data = UIDecorateControl::instace->data;
    const bool hasCar = data.GetValues(kCar, 1);
    if (hasCar ? data.LookWithTimer(kCar) != 1 : GameConstan::Knows(Feature::FirstPiece)) return FinishTutorial();

    isTutorial = true;
    SetStep(hasCar ? TapSite : TapSpot);
    DecorateNews::spotTapped.Listen(*this, [this] { FollowPopup(); });
    DecorateNews::bought.Listen(*this, [this](bool isConverted) { SetStep(isConverted ? Admire : TapSite); });
    DecorateNews::skipped.Listen(*this, [this] { Unveil(); });
    DecorateNews::unveiled.Listen(*this, [this] { SetStep(Admire); });
    DecorateNews::built.Listen(*this, [this] {
        if (isTutorial) FinishTutorial();
    });
}

void TutorialDecorate::SetStep(Step step) {
    if (!isTutorial) return;
    CurrentStep = step;
    Teacher::Panel panel{.words = fmt::format("Tutorial13{:02}", static_cast<int>(step)), .lit = LitIn(step)};
    if (step == Admire) {
        panel.onward = [this] { FinishTutorial(); };
        panel.hasHand = panel.isDark = false;  // the guests are to be seen, too
        QuenorAnalyticsManager::tutorial(11);
    }
    teacher->object.Show();
    panel.bystander = UIDecorateControl::instace->btnUpgrade;  // at its end of the counter the hand has to point
    if (step == Buy || step == Skip) panel.where = Teacher::Panel::AbovePanel;
    teacher->Show(panel);
}

// The first piece comes out of a present, like all later ones. A player who leaves now needs no further lesson.
void TutorialDecorate::Unveil() {
    if (!isTutorial) return;
    LearnAll();
    CurrentStep = Admire;
    teacher->StepAside();  // until the cook praises the new piece, there is nothing else to do
    ClickDecorate& car = *UIDecorateControl::instace->SpotOf(kCar);
    car.isWrapped = true;
    car.RefeshItem();
    UIDecorateControl::instace->RunEffectDecorateDone(car);
}

void TutorialDecorate::FollowPopup() {
    const UIDecorateControl& display = *UIDecorateControl::instace;
    if (display.popupBuyTime->object.IsShown()) SetStep(Skip);
    else if (display.popupDecorate->object.IsShown()) SetStep(Buy);
    else Leave();
}

void TutorialDecorate::Leave() {
    CurrentStep = TapSpot;
    isTutorial = false;
    teacher->object.Hide();
    UIDecorateControl::instace->room->StepBack();
}

void TutorialDecorate::FinishTutorial() {
    LearnAll();
    Leave();
}
