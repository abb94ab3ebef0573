#include "lessons/TutorialUpgrade.h"

#include <fmt/format.h>

#include "ads/QuenorAnalyticsManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "engine/touch/Touch.h"
#include "events/Payout.h"
#include "lessons/Outline.h"
#include "lessons/Teacher.h"
#include "ui/bar/TopBarMap.h"
#include "ui/popups/PopupMotion.h"
#include "upgrades/UpgradeManage.h"

namespace {
using Things = std::vector<Ref<Object>>;

DragProductUpgrade& Pans() { return *UpgradeManage::intance->TileOf("Pan1"); }
DragProductUpgrade& Plates() { return *UpgradeManage::intance->TileOf("Disk1"); }

// Skips the steps that the player can't do now, such as buying without coins.
int FirstThatCanBeDone(int step) {
    const auto isSold = [](const DragProductUpgrade& tile) {
        return tile.ware.Rank() == 1 && tile.offer && tile.unlock;
    };
    if (step == UpgradeLesson::TapLastPlate)
        return Plates().offer && Plates().unlock ? step : UpgradeLesson::Consolation;
    if (step == UpgradeLesson::TapPans && !(isSold(Pans()) && Pans().offer->FromPurse().IsOutright()))
        step = UpgradeLesson::TapPlates;
    return step == UpgradeLesson::TapPlates && !isSold(Plates()) ? UpgradeLesson::GoBack : step;
}

Things WithStations(const DragProductUpgrade& tile) {
    Things lit = tile.stations;
    lit.emplace_back(tile.object);
    return lit;
}

// While the cook teaches, his words take the place of the popup's title, and the player can't close it.
void MakeRoom(Object& panel, bool isTaught) {
    for (const char* part : {"Title", "btnClose"}) panel[part].Show(!isTaught);
}

Things LitAt(int step) {
    const UpgradeManage& shop = *UpgradeManage::intance;
    switch (step) {
        case UpgradeLesson::TapPans: return WithStations(Pans());
        case UpgradeLesson::TapPlates:
        case UpgradeLesson::TapLastPlate: return WithStations(Plates());
        case UpgradeLesson::Comfort: return {};
        case UpgradeLesson::GoBack: return {shop.btnBack};
        case UpgradeLesson::Consolation: return {TopBarMap::instance->imgCoin->Parent()};
        default: return {shop.infoProduct->btnUprgade, shop.infoProduct->panelObject, shop.infoProduct->cards.back()};
    }
}
}  // namespace

void TutorialUpgrade::OnStart() {
    instance = *this;
    UpgradeManage::popupOpened.Listen(*this, [this] {
        MakeRoom(*UpgradeManage::intance->infoProduct->panelObject, isTutorial);
        if (isTutorial) SetStep(currentStep == TapPlates ? TakePlate : currentStep + 1);
    });
    UpgradeManage::bought.Listen(*this, [this] {
        if (isTutorial) SetStep(currentStep < TapPlates ? TapPlates : currentStep < GoBack ? GoBack : Consolation);
    });
    if (GameSetting.Num_Levels == Opening(Feature::Upgrades).level && !GameConstan::Knows(Feature::Upgrades))
        SetStep(!GameConstan::Knows(Feature::Pans) ? TapPans : TapPlates);
    else if (hasTutorialLost && !GameConstan::Knows(Feature::Consolation)) SetStep(Comfort);
}

void TutorialUpgrade::SetStep(int step) {
    isTutorial = true;
    currentStep = FirstThatCanBeDone(step);
    if (currentStep == TapPlates || currentStep == GoBack) GameConstan::Learn(Feature::Pans);
    if (currentStep == GoBack) GameConstan::Learn(Feature::Upgrades);  // the lesson ends with the visit
    Plates().updateGrade();
    if (currentStep == TakePlate) QuenorAnalyticsManager::tutorial(8);
    // The coins come with the plate: who leaves the game while that is celebrated gets neither of them twice.
    if (currentStep == Consolation) PayConsolation((*panels)["Cook"]);
    Explain();
}

// The cook lets a purchase be seen, and a popup open, before he goes on.
Task TutorialUpgrade::Explain() {
    const int step = currentStep;
    auto& cook = *panels->Get<Teacher>();
    panels->Show();
    cook.StepAside();
    co_await Until([] { return !UpgradeManage::intance->isEffectUpgrade; });
    const bool isInPopup = step == BuyPan || step == TakePlate || step == TakeLastPlate;
    if (isInPopup) co_await RealSeconds(PopupMotion::timeStart);
    if (!isTutorial || currentStep != step) co_return;

    Teacher::Panel panel{.words = fmt::format("Tutorial12{:02}", step), .lit = LitAt(step)};
    panel.hasHand = step != Comfort && step != Consolation && step != GoBack;
    if (step == GoBack) panel.onward = [this] { LetThemShop(); };
    if (step == Comfort) panel.onward = [this] { SetStep(TapLastPlate); };
    if (step == Consolation) panel.onward = [this] { FinishTutorialLost(); };
    panel.hasOk = !panel.hasHand;
    if (isInPopup) panel.where = Teacher::Panel::AbovePanel;
    cook.Show(panel);
}

// If the tap that closes the cook's words was on the way back, the player leaves by it at once.
void TutorialUpgrade::LetThemShop() {
    FinishTutorial();
    UpgradeManage& shop = *UpgradeManage::intance;
    if (Covers(*shop.btnBack).Holds(Touches::LastPress())) shop.BackMap();
}

void TutorialUpgrade::Finish(const Opening& lesson) {
    GameConstan::Learn(lesson);
    isTutorial = false;
    panels->Hide();
    UpgradeManage::intance->updateRecomentShow();
}

void TutorialUpgrade::PayConsolation(const Object& cook) {
    if (GameConstan::Knows(Feature::Consolation)) return;
    GameConstan::Learn(Feature::Consolation);
    Purse::Give({.coin = kConsolation}, Why::Lesson);
    Payout::FlyToPurse(cook, Payout::Money::Coins, kConsolation);
}
