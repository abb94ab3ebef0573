#include "kitchens/burger/TutorialController.h"

#include <iterator>

#include "ads/QuenorAnalyticsManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "engine/time/Tween.h"
#include "kitchens/burger/FoodManage.h"
#include "kitchens/common/Place.h"
#include "level/GameManage.h"
#include "level/LevelNews.h"
#include "level/PlayerController.h"
#include "level/TopBar.h"

namespace {
using enum TutorialController::Level;
using enum TutorialController::Step;
enum Kind { kOneBurger = 1, kOneSoda = 2, kBurgerAndSoda = 3, kTwoBurgersAndSoda = 6 };

constexpr LessonOpening kEvenings[] = {
    FirstDayIn(GameSupport::BURGER, Welcome),
    {.level = kPatience, .style = "TutorialTimeBar", .step = AboutPatience},
    {.level = kCombo, .style = "TutorialCombo", .step = WhatIsACombo},
    {.level = Opening(Feature::GuestGoal).level, .style = "TutorialRushHour", .step = AboutGuestGoals},
    {.food = FoodManage::Bacon, .style = "TutorialBaconCheese", .step = AboutBacon},
    {.level = Opening(Feature::Clock).level, .style = "TutorialTimer", .step = AboutTheClock},
    {.food = FoodManage::Tomato, .style = "TutorialTomato", .step = AboutTomatoes},
};
const Curriculum<kEvenings> kCurriculum;

using Things = LessonStep::Things;

PlayerController* Guest() {
    const auto& guests = GameManage::instance->door.Guests();
    return guests.empty() ? nullptr : guests.front().Get();
}

Things Patience() {
    PlayerController* guest = Guest();
    return guest ? Things{guest->_OrderBanner->Child("Patience"), guest->_OrderBanner} : Things{};
}
Things Machine() { return {Kitchen::instance->object["Drinks"]}; }
Things Tip() {
    Things tips = GameManage::instance->door.coins;
    std::erase_if(tips, [](const Ref<Object>& tip) { return !tip->IsShown(); });
    return tips;
}
Things Combo() { return {TopBar::instance->barCombo}; }
// The cook speaks of the full glass, too.
Things Goal() { return {TopBar::instance->iconCoins->object.Parent(), Kitchen::instance->object["Drinks"]}; }
Things Leaving() { return {TopBar::instance->barLeaving}; }
Things Timer() { return {TopBar::instance->IconTimer}; }

constexpr LessonStep kSteps[] = {
    {.number = Welcome,
     .onward = [] { TutorialController::instance->isRead = true; },
     .isDark = false,
     .also = [](LessonPanel& panel) { panel.hasOk = false; }},
    {.number = TakeBun, .station = "BtnBun"},
    {.number = FryPatty, .station = "BtnPatty"},
    {.number = PattyFries, .station = "Pan0", .hasRing = false},
    {.number = PattyIsDone, .station = "Pan0"},
    {.number = AddCheese, .station = "BtnCheese"},
    {.number = ServeBurger, .station = "Dish0", .event = 2},
    {.number = TakeTip, .lit = Tip},
    {.number = NextMayCome, .isDark = false},
    {.number = ServeSoda, .lit = LessonStep::Soda, .event = 1},
    {.number = PourSoda, .lit = Machine, .hasRing = false},
    {.number = SodaIsPoured, .lit = Goal, .hasHand = false, .learnt = kEvenings[0].style},

    {.number = AboutPatience, .lit = Patience, .hasHand = false, .learnt = "TutorialTimeBar"},

    {.number = WhatIsACombo, .lit = Combo, .hasHand = false, .next = FirstOfThree},
    {.number = FirstOfThree, .station = "Dish0"},
    {.number = SecondOfThree, .station = "Dish1"},
    {.number = ThirdOfThree, .station = "Drinks"},
    {.number = AllThree, .lit = Combo, .hasHand = false, .next = AboutLettuce, .event = 5},
    {.number = AboutLettuce, .station = "BtnLettuce", .learnt = "TutorialCombo"},

    {.number = AboutGuestGoals, .lit = Leaving, .hasHand = false, .learnt = "TutorialRushHour"},
    {.number = AboutBacon, .station = "BtnBacon", .learnt = "TutorialBaconCheese"},
    {.number = AboutTheClock, .lit = Timer, .hasHand = false, .learnt = "TutorialTimer"},
    {.number = AboutTomatoes, .station = "BtnTomato", .learnt = "TutorialTomato"},
};

bool HasNextCome() { return GameSetting.total_cus > 1; }

// The ring that the cook speaks of swells for a while, so that nobody looks for another one.
void Swell(Object& ring) {
    constexpr Vec2 kSwollen{1.6f, 1.6f};
    Tween::Scales(ring, {{kSwollen, 0.3f, Ease::OutBack}, {kSwollen, 3}, {{1, 1}, 0.3f}}, Clock::Real);
}

// Puts a finished burger on a plate, so that the player only has to serve in the first combo.
void ServeUp(Place& place, Foods burger) { place.Put(burger, place.object.CanvasPosition() + Vec2{0, 120}); }
}  // namespace

TutorialController::TutorialController() : KitchenLesson("Tutorial1", {kEvenings, kSteps}) {}

bool TutorialController::IsNew(Foods food) {
    return Kitchen::instance->menu.FirstWith(food).level == GameConstan::GetLevelOpen();
}

void TutorialController::OnCreate() {
    // Lettuce and bacon are seen on the next order, however quickly their explanation was tapped away. The soda is
    // ready: with it the combo that was just learnt goes on.
    LevelNews::GuestCame.Listen(*this, [](PlayerController& guest) {
        const int guests = GameSetting.total_cus;
        if (guests == 2 && IsNew(FoodManage::Lectuce)) guest.Food_ID = kBurgerAndSoda;
        if (guests == 1 && IsNew(FoodManage::Bacon)) guest.Food_ID = kOneBurger;
    });
    LevelNews::GuestOrdered.Listen(*this, [this](PlayerController&) {
        constexpr float kRead = 1.2f;  // what the cook has said about the next guest
        if (IsAt(NextMayCome)) After(kRead, [this] { SetStep(ServeSoda); });
    });
    LevelNews::TipTaken.Listen(*this, [this](int place) { OnTipTaken(place); });
}

void TutorialController::OnEnable() {
    Cook().interrupts = true;  // a hasty player must not tap his words away unread
    // Lessons of earlier evenings count as learnt, also if the player has skipped them.
    for (const LessonOpening& evening : kEvenings)
        if (evening.step != Welcome && HasTutorial(evening.style) &&
            IsTaughtBefore(GameConstan::GetLevelOpen(), evening, kitchen.menu))
            GameConstan::Learn(evening.style);
    KitchenLesson::OnEnable();
    if (IsAt(AboutPatience)) QuenorAnalyticsManager::tutorial(3);
}

void TutorialController::Enter(int step) {
    Cook().PutBack();
    if (step == Welcome) {
        SayHello();
        return;
    }
    if (step == FirstOfThree) {
        const auto& plates = kitchen.Places(RowName::Dish);
        ServeUp(*plates[0], FoodManage::Bun1 | FoodManage::Meat);
        ServeUp(*plates[1], FoodManage::Bun1 | FoodManage::Meat | FoodManage::Chesse);
        TopBar::instance->ActiveTutorialCombo();
    }
    if (step == AllThree) TopBar::instance->RemoveTutorialCombo();
    if (step == PattyFries) After(0.3f, [this] { Swell(kitchen.object["Pan0/Clock"]); });
    if (step == NextMayCome && !HasNextCome()) {
        AwaitNext();
        return;
    }
    if (step == PourSoda) {
        AwaitSoda();
        return;
    }
    KitchenLesson::Enter(step);
}

// The cook speaks only when the next guest has come in, so that his bubble hides no guest.
Task TutorialController::AwaitNext() {
    object.GetAbove<Door>()->CallNext(0);
    co_await Until(HasNextCome);
    if (IsAt(NextMayCome)) Enter(NextMayCome);
}

void TutorialController::OnTipTaken(int place) {
    constexpr int kLastPlace = 3;
    if (!IsAt(TakeTip)) return;
    if (place == kLastPlace) FinishTutorialDay1();
    else SetStep(NextMayCome);
}

Task TutorialController::AwaitSoda() {
    constexpr float kReading = 2.5f;  // seconds to read the greeting; the glass may be nearly full by then
    KitchenLesson::Enter(PourSoda);
    co_await Seconds(kReading);
    co_await Until([this] { return kitchen.Places(RowName::Drinks).front()->Holds() != 0; });
    if (IsAt(PourSoda)) SetStep(SodaIsPoured);
}

// The first guest walks in while the cook says hello, and orders. A player who has read the greeting may tap on.
Task TutorialController::SayHello() {
    constexpr double kReading = 4;
    QuenorAnalyticsManager::tutorial_start();
    KitchenLesson::Enter(Welcome);
    co_await Until([this, end = Time::now + kReading] { return isRead || Time::now >= end; });
    co_await Until([] { return Guest() && Guest()->HasOrdered(); });
    co_await Seconds(0.8f);
    if (IsAt(Welcome)) SetStep(TakeBun);
}

void TutorialController::OnServed(const Place&) {
    switch (CurrentStep) {
        case ServeBurger: AfterThanks(TakeTip); break;
        case ServeSoda: AfterThanks(PourSoda); break;
        case FirstOfThree: return SetStep(SecondOfThree);
        case SecondOfThree: return SetStep(ThirdOfThree);
        case ThirdOfThree: AfterThanks(AllThree); break;
        default: return;
    }
}

// The player learns with one guest at a time. The next one comes in during the last words, and so before the combo's
// clock runs again.
bool TutorialController::HoldsGuestsBack(int guests) const {
    switch (CurrentStep) {
        case SodaIsPoured: return guests >= 3;
        case NextMayCome:
        case AllThree:
        case AboutLettuce: return guests >= 2;
        default: return guests >= 1;
    }
}

void TutorialController::Receive(PlayerController& guest) {
    const bool isFirst = GameSetting.total_cus == 1;
    if (isFirst && (GameSetting.Num_Levels == kPatience || GameSetting.Num_Levels == kCombo)) guest.StandAtCounter();
}

int TutorialController::OrderKind(int guests, int drawn) {
    // The third guest's soda is ready when the lesson ends, and makes the first combo.
    constexpr int kFirstDay[] = {kOneBurger, kOneSoda, kBurgerAndSoda};
    if (GameSetting.Num_Levels == kFirstBurger && guests <= std::ssize(kFirstDay)) return kFirstDay[guests - 1];
    return guests == 1 && GameSetting.Num_Levels == kCombo ? kTwoBurgersAndSoda : drawn;
}

void TutorialController::OnDisable() {
    const bool isInCombo = CurrentStep >= FirstOfThree && CurrentStep < AllThree;
    if (isInCombo && TopBar::instance) TopBar::instance->RemoveTutorialCombo();
}
