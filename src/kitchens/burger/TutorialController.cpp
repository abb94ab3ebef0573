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
#include "level/ShiftNews.h"
#include "level/TopBar.h"

namespace {
using enum TutorialController::Step;
enum Level { kFirstBurger = 1, kPatience = 2, kCombo = 3, kBacon = 5 };
enum Kind { kOneBurger = 1, kOneSoda = 2, kTwoBurgersAndSoda = 6 };

constexpr std::string_view kWords = "Tutorial1";

struct Evening {
    int level;
    std::string_view style;  // the key that remembers it
    int step;                // the lesson's first
};
constexpr Evening kEvenings[] = {
    {kFirstBurger, "TutorialDay1", Welcome},     {kPatience, "TutorialTimeBar", AboutPatience},
    {kCombo, "TutorialCombo", WhatIsACombo},     {4, "TutorialRushHour", AboutGuestGoals},
    {kBacon, "TutorialBaconCheese", AboutBacon}, {7, "TutorialTimer", AboutTheClock},
    {9, "TutorialTomato", AboutTomatoes},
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
    {.number = TakeBun, .lit = Buns},
    {.number = FryPatty, .lit = Patties},
    {.number = PattyFries, .lit = Pan, .hasHand = false},
    {.number = PattyIsDone, .lit = Pan},
    {.number = AddCheese, .lit = Cheese, .event = 1},
    {.number = ServeBurger, .lit = Plate, .event = 2},

    {.number = AboutPatience, .lit = Patience, .hasHand = false, .learnt = "TutorialTimeBar"},

    {.number = WhatIsACombo, .lit = Combo, .hasHand = false, .next = FirstOfThree},
    {.number = FirstOfThree, .lit = Plate},
    {.number = SecondOfThree, .lit = SecondPlate},
    {.number = ThirdOfThree, .lit = Soda},
    {.number = AllThree, .lit = Combo, .hasHand = false, .learnt = "TutorialCombo", .event = 5},

    {.number = AboutGuestGoals, .lit = Goal, .hasHand = false, .learnt = "TutorialRushHour"},
    {.number = AboutBacon, .lit = Bacon, .learnt = "TutorialBaconCheese"},
    {.number = AboutTheClock, .lit = Timer, .hasHand = false, .learnt = "TutorialTimer"},
    {.number = AboutTomatoes, .lit = Tomatoes, .learnt = "TutorialTomato"},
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

void TutorialController::OnCreate() {
    ShiftNews::DishServed.Listen(*this, [this](PlayerController&, int) { Served(); });
    // The bacon is seen on an order, however quickly its explanation was tapped away.
    ShiftNews::GuestCame.Listen(*this, [](PlayerController& guest) {
        if (GameManage::instance->CountCus == 1 && GameConstan::GetLevelOpen() == kBacon) guest.Food_ID = kOneBurger;
    });
}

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
    if (auto* off = object.GetBelow<TutorialOff>()) {
        off->styleStep = today->style;
        off->finish = [this](const std::string& style) { FinishTutorial(style); };
    }
    SetStep(today->step);
    if (today->level == kPatience) QuenorAnalyticsManager::tutorial(3);
}

void TutorialController::SetStep(int step) {
    CurrentStep = step;
    if (step < 0 || step > AboutPatience) return;
    // The goal is shown first. When it has gone it asks for this step again.
    if (const auto* goal = Stage::FindComponent<GoalPopup>(); goal && goal->object.IsActive()) return Cook().Wait();
    Cook().PutBack();
    if (step == Welcome) {
        SayHello();
        return;
    }
    if (step == FirstOfThree) {
        ServeUp(0, 2, 1, "_1");
        ServeUp(1, 9, 2, "_4");
        TopBar::instance->ActiveTutorialCombo();
    }
    if (step == AllThree) TopBar::instance->RemoveTutorialCombo();
    ShowPanel(kSteps, kWords);
}

// The first guest walks in while the cook says hello, and orders.
Task TutorialController::SayHello() {
    QuenorAnalyticsManager::tutorial_start();
    Cook().Show({.words = Words(kWords, Welcome), .isDark = false});
    co_await Seconds(2.5f);
    co_await Until([] { return Guest() && Guest()->isOrder; });
    co_await Seconds(0.8f);
    if (isTutorial && CurrentStep == Welcome) SetStep(TakeBun);
}

void TutorialController::Served() {
    if (!isTutorial) return;
    switch (CurrentStep) {
        case ServeBurger: return FinishTutorialDay1();
        case FirstOfThree: return SetStep(SecondOfThree);
        case SecondOfThree: return SetStep(ThirdOfThree);
        case ThirdOfThree: return SetStep(AllThree);
        default: return;
    }
}

// The first guest has the player's whole attention.
bool TutorialController::HoldsGuestsBack(int guests) const {
    return guests == 1 && (CurrentStep != NextMayCome || GameSetting.Num_Levels == kCombo);
}

void TutorialController::Receive(PlayerController& guest) {
    if (GameSetting.Num_Levels == kPatience || GameSetting.Num_Levels == kCombo) guest.StandAtCounter();
}

int TutorialController::OrderKind(int guests, int drawn) {
    if (guests == 1 && GameSetting.Num_Levels == kFirstBurger) return kOneBurger;
    if (guests == 1 && GameSetting.Num_Levels == kCombo) return kTwoBurgersAndSoda;
    if (guests != 2) return drawn;
    SetStep(AddCheese);
    return kOneSoda;
}

bool TutorialController::HoldsCombo() const { return GameSetting.Num_Levels == kCombo; }

void TutorialController::OnDisable() {
    const bool isInCombo = CurrentStep >= FirstOfThree && CurrentStep < AllThree;
    if (isInCombo && TopBar::instance) TopBar::instance->RemoveTutorialCombo();
}
