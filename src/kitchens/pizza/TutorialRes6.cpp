#include "kitchens/pizza/TutorialRes6.h"

namespace {
using enum TutorialRes6::Step;

constexpr LessonOpening kOpenings[] = {
    {&GameSetting.Num_Levels, 161, "TutorialPizzaDay1", TakeDough},
    {&GameSetting.FoodID1, 2, "TutorialMozarella", AboutMozzarella},
    {&GameSetting.FoodID1, 3, "TutorialPeppers", AboutPeppers},
    {&GameSetting.FoodID1, 4, "TutorialMushroom", AboutMushrooms},
    {&GameSetting.FoodID1, 5, "TutorialPepperoni", AboutPepperoni},
};
const Registration kSkipped([] { SkipOnceBehind(kOpenings); });

constexpr LessonStep kSteps[] = {
    {.number = TakeDough, .station = "BtnDough"},
    {.number = SpreadSauce, .station = "BtnSauce", .beside = "PizzaTable"},
    {.number = IntoTheOven, .station = "PizzaTable"},
    {.number = Baking, .station = "Pan0", .hasHand = false},
    {.number = ServePizza, .station = "Pan0"},
    {.number = AboutChicken, .station = "BtnChicken", .beside = "SideMachine", .learnt = "TutorialPizzaDay1"},

    {.number = AboutMozzarella, .station = "BtnMozzarella", .learnt = "TutorialMozarella"},
    {.number = AboutPeppers, .station = "BtnPeppers", .learnt = "TutorialPeppers"},
    {.number = AboutMushrooms, .station = "BtnMushrooms", .learnt = "TutorialMushroom"},
    {.number = AboutPepperoni, .station = "BtnPepperoni", .learnt = "TutorialPepperoni"},
};
}  // namespace

TutorialRes6::TutorialRes6() : KitchenLesson("Tutorial6", kOpenings, kSteps) {}

int TutorialRes6::OrderKind(int guests, int drawn) {
    constexpr int kOnePizza = 2;
    return guests == 1 ? kOnePizza : drawn;
}

void TutorialRes6::OnServed(const Place&) {
    Remember("TutorialChicken");
    SetStep(AboutChicken);
}
