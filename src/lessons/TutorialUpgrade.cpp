#include "lessons/TutorialUpgrade.h"

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "engine/touch/Touch.h"
#include "events/Payout.h"
#include "lessons/Outline.h"
#include "ui/bar/TopBarMap.h"
#include "ui/popups/PopupMotion.h"
#include "upgrades/UpgradeManage.h"

namespace {
using enum UpgradeLesson::Step;
using Things = LessonStep::Things;

UpgradeManage& Shop() { return *UpgradeManage::intance; }
DragProductUpgrade& Pans() { return *Shop().TileOf("Pan1"); }
DragProductUpgrade& Plates() { return *Shop().TileOf("Disk1"); }

template <DragProductUpgrade& (*tile)()>
Things WithStations() {
    Things lit = tile().stations;
    lit.emplace_back(tile().object);
    return lit;
}
Things Offer() {
    const SetInfoProduct& popup = *Shop().infoProduct;
    return {popup.btnUprgade, popup.panelObject, popup.cards.back()};
}
Things WayBack() { return {Shop().btnBack}; }
Things Coins() { return {TopBarMap::instance->imgCoin->Parent()}; }

// If the player closes the cook's words with a tap on the way back, that tap also leaves the shop.
void LeaveByTheSameTap() {
    if (Covers(*Shop().btnBack).Holds(Touches::LastPress())) Shop().BackMap();
}

constexpr LessonStep kSteps[] = {
    {.number = TapPans, .lit = WithStations<Pans>},
    {.number = BuyPan, .lit = Offer, .where = LessonStep::AbovePanel},
    {.number = TapPlates, .lit = WithStations<Plates>},
    {.number = TakePlate, .lit = Offer, .event = 8, .where = LessonStep::AbovePanel},
    {.number = GoBack, .lit = WayBack, .hasHand = false, .learnt = Feature::Upgrades, .onward = LeaveByTheSameTap},

    {.number = Comfort, .hasHand = false, .next = TapLastPlate},
    {.number = TapLastPlate, .lit = WithStations<Plates>},
    {.number = TakeLastPlate, .lit = Offer, .where = LessonStep::AbovePanel},
    {.number = Consolation, .lit = Coins, .hasHand = false, .learnt = Feature::Consolation},
};

// Skips the steps that the player can't do now, such as buying without coins.
int FirstThatCanBeDone(int step) {
    const auto isSold = [](const DragProductUpgrade& tile) {
        return tile.ware.Rank() == 1 && tile.offer && tile.unlock;
    };
    if (step == TapLastPlate) return Plates().offer && Plates().unlock ? step : Consolation;
    if (step == TapPans && !(isSold(Pans()) && Pans().offer->FromPurse().IsOutright())) step = TapPlates;
    return step == TapPlates && !isSold(Plates()) ? GoBack : step;
}

// While the cook teaches, his words take the place of the popup's title, and the player can't close the popup.
void MakeRoom(Object& panel, bool isTaught) {
    for (const char* part : {"Title", "btnClose"}) panel[part].Show(!isTaught);
}
}  // namespace

TutorialUpgrade::TutorialUpgrade() : Lesson("Tutorial12", kSteps) {}

void TutorialUpgrade::OnStart() {
    UpgradeManage::popupOpened.Listen(*this, [this] {
        MakeRoom(*Shop().infoProduct->panelObject, isTutorial);
        if (isTutorial) SetStep(CurrentStep == TapPlates ? TakePlate : CurrentStep + 1);
    });
    UpgradeManage::bought.Listen(*this, [this] {
        if (isTutorial) SetStep(CurrentStep >= GoBack ? Consolation : CurrentStep >= TapPlates ? GoBack : TapPlates);
    });
    if (GameSetting.Num_Levels == Opening(Feature::Upgrades).level && !GameConstan::Knows(Feature::Upgrades))
        SetStep(!GameConstan::Knows(Feature::Pans) ? TapPans : TapPlates);
    else if (UpgradeLesson::hasTutorialLost && !GameConstan::Knows(Feature::Consolation)) SetStep(Comfort);
    else object.Hide();
}

void TutorialUpgrade::Enter(int step) {
    step = CurrentStep = FirstThatCanBeDone(step);
    if (step == TapPlates || step == GoBack) GameConstan::Learn(Feature::Pans);
    if (step == GoBack) GameConstan::Learn(Feature::Upgrades);  // the lesson ends with the visit
    Plates().updateGrade();
    // The coins come with the plate, so a player who leaves the game during the celebration gets neither of them twice.
    if (step == Consolation) PayConsolation(object["Cook"]);
    SayWhenReady(*Row(step));
}

// The cook lets a purchase be seen, and a popup open, before he goes on.
Task TutorialUpgrade::SayWhenReady(const LessonStep& step) {
    Cook().StepAside();
    co_await Until([] { return !Shop().isEffectUpgrade; });
    if (step.where == LessonStep::AbovePanel) co_await RealSeconds(PopupMotion::timeStart);
    if (IsAt(step.number)) Say(PanelOf(step));
}

void TutorialUpgrade::Leave() {
    Lesson::Leave();
    Shop().updateRecomentShow();
}

void TutorialUpgrade::PayConsolation(const Object& cook) {
    if (GameConstan::Knows(Feature::Consolation)) return;
    GameConstan::Learn(Feature::Consolation);
    Purse::Give({.coin = kConsolation}, Why::Lesson);
    Payout::FlyToPurse(cook, Payout::Money::Coins, kConsolation);
}
