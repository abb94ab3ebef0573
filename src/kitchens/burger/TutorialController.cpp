#include "kitchens/burger/TutorialController.h"

#include <fmt/format.h>

#include <algorithm>

#include "ads/QuenorAnalyticsManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Stage.h"
#include "kitchens/burger/DragOderFood.h"
#include "kitchens/burger/FoodManage.h"
#include "lessons/TutorialOff.h"
#include "level/GameManage.h"
#include "level/GoalPopup.h"
#include "level/PlayerController.h"
#include "level/TopBar.h"

namespace {
constexpr int kLastStep = 28;
constexpr int kWelcome = 10;
constexpr int kFirstOfThree = 12;  // the combo
constexpr int kAllThree = 21;
constexpr std::string_view kWords = "Tutorial1";

struct Evening {
    int level;
    std::string_view style;  // the key that remembers it
    int step;                // the lesson's first
};
constexpr Evening kEvenings[] = {
    {1, "TutorialDay1", kWelcome},  {2, "TutorialTimeBar", 28}, {3, "TutorialCombo", 11},  {4, "TutorialRushHour", 26},
    {5, "TutorialBaconCheese", 27}, {7, "TutorialTimer", 14},   {9, "TutorialTomato", 22},
};

using Things = LessonStep::Things;

PlayerController* Guest() {
    const auto& guests = GameManage::instance->_List_Player;
    return guests.empty() ? nullptr : guests.front().Get();
}

// What is to be tapped, and the guest's wish beside it.
Things WithWish(Object& thing) {
    PlayerController* guest = Guest();
    return {thing, guest && guest->isOrder ? guest->_OrderBanner : nullptr};
}
Things Buns() { return WithWish(FoodManage::instance->imgBun->object); }
Things Patties() { return WithWish(FoodManage::instance->imgMeat->object); }
Things Cheese() { return WithWish(FoodManage::instance->imgCheese->object); }
Things Pan() { return WithWish(*GameManage::instance->Round_Pan[0]); }
Things Plate() { return WithWish(*GameManage::instance->ListDish_Bugger[0]); }
Things SecondPlate() { return WithWish(*GameManage::instance->ListDish_Bugger[1]); }
Things Soda() {
    const GameManage& level = *GameManage::instance;
    for (const Ref<Object>& machine : {level.Coke1, level.Coke2, level.Coke3}) {
        if (!machine->IsActive()) continue;
        Things lit = WithWish((*machine)["Glass0"]);
        lit.push_back(machine);
        return lit;
    }
    return {};
}

Things Patience() {
    PlayerController* guest = Guest();
    return guest ? Things{guest->_OrderBanner->Child("Bar"), guest->_OrderBanner} : Things{};
}
Things Combo() { return {TopBar::instance->barCombo}; }
Things Goal() { return {TopBar::instance->iconCoins->object.Parent()}; }
Things Timer() { return {TopBar::instance->IconTimer}; }
Things Bacon() { return {FoodManage::instance->imgBacon->object}; }
Things Tomatoes() { return {FoodManage::instance->imgTomato->object}; }

constexpr LessonStep kSteps[] = {
    {.number = 0, .lit = Buns},
    {.number = 1, .lit = Patties},
    {.number = 2, .lit = Pan, .hasHand = false},
    {.number = 3, .lit = Pan},
    {.number = 7, .lit = Cheese, .event = 1},
    {.number = 4, .lit = Plate, .event = 2},

    {.number = 28, .lit = Patience, .hasHand = false, .learnt = "TutorialTimeBar"},

    {.number = 11, .lit = Combo, .hasHand = false, .next = kFirstOfThree},
    {.number = kFirstOfThree, .lit = Plate},
    {.number = 13, .lit = SecondPlate},
    {.number = 20, .lit = Soda},
    {.number = kAllThree, .lit = Combo, .hasHand = false, .learnt = "TutorialCombo", .event = 5},

    {.number = 26, .lit = Goal, .hasHand = false, .learnt = "TutorialRushHour"},
    {.number = 27, .lit = Bacon, .learnt = "TutorialBaconCheese"},
    {.number = 14, .lit = Timer, .hasHand = false, .learnt = "TutorialTimer"},
    {.number = 22, .lit = Tomatoes, .learnt = "TutorialTomato"},
};

// A burger that the cook has made, so that the first combo is only a matter of serving.
void ServeUp(int place, int state, int code, std::string_view look) {
    GameManage& level = *GameManage::instance;
    level.SetState_ListDish_Bugger[fmt::format("Bugger{}", place)] = state;
    level.ListDish_Bugger[static_cast<std::size_t>(place)]->Get<DragOderFood>()->idFood = code;
    Burger& burger = *FoodManage::instance->SpineBurger[static_cast<std::size_t>(place)];
    burger.object.Show();
    burger.Become(look);
}
}  // namespace

void TutorialController::OnEnable() {
    StepTutorial::OnEnable();
    // What earlier evenings taught, or would have taught, isn't told again.
    for (const Evening& evening : kEvenings)
        if (evening.level > 1 && evening.level < GameConstan::GetLevelOpen() && HasTutorial(evening.style))
            Remember(evening.style);
    if (!std::exchange(hasBegun_, true)) Begin();
}

void TutorialController::Begin() {
    const auto today = std::ranges::find(kEvenings, GameSetting.Num_Levels, &Evening::level);
    isTutorial = today != std::end(kEvenings) && HasTutorial(today->style);
    if (!isTutorial) return object.Hide();
    if (auto* off = object.GetBelow<TutorialOff>()) off->styleStep = today->style;
    SetStep(today->step);
    if (today->level == 2) QuenorAnalyticsManager::tutorial(3);
}

void TutorialController::SetStep(int step) {
    CurrentStep = step;
    if (step < 0 || step > kLastStep) return;
    // The goal is shown first. When it has gone it asks for this step again.
    if (const auto* goal = Stage::FindComponent<GoalPopup>(); goal && goal->object.IsActive()) return Cook().Wait();
    Cook().PutBack();
    if (step == kWelcome) {
        Welcome();
        return;
    }
    if (step == kFirstOfThree) {
        ServeUp(0, 2, 1, "_1");
        ServeUp(1, 9, 2, "_4");
        TopBar::instance->ActiveTutorialCombo();
    }
    if (step == kAllThree) TopBar::instance->RemoveTutorialCombo();
    ShowPanel(kSteps, kWords);
}

// The first guest walks in while the cook says hello, and orders.
Task TutorialController::Welcome() {
    QuenorAnalyticsManager::tutorial_start();
    Cook().Show({.words = Words(kWords, kWelcome), .isDark = false});
    co_await Seconds(2.5f);
    co_await Until([] { return Guest() && Guest()->isOrder; });
    co_await Seconds(0.8f);
    if (isTutorial && CurrentStep == kWelcome) SetStep(0);
}

void TutorialController::OnDisable() {
    const bool isInCombo = CurrentStep >= kFirstOfThree && CurrentStep < kAllThree;
    if (isInCombo && TopBar::instance) TopBar::instance->RemoveTutorialCombo();
}
