/*
 * Holds the pizzeria's lessons: the first pizza from dough to guest, then the chicken, and one
 * step for each later topping. FoodManager6's tables and TablePizza lead as far as ServePizza.
 * From there OnServed takes over and brings in the chicken, which has no opening of its own.
 */
#include "kitchens/pizza/TutorialRes6.h"

#include "kitchens/pizza/FoodManager6.h"

namespace {
using enum TutorialRes6::Step;

constexpr LessonOpening kOpenings[] = {
    FirstDayIn(GameSupport::PIZZA, TakeDough),
    {.food = FoodManager6::Mozarella, .style = "TutorialMozarella", .step = AboutMozzarella},
    {.food = FoodManager6::Peppers, .style = "TutorialPeppers", .step = AboutPeppers},
    {.food = FoodManager6::Mushrooms, .style = "TutorialMushroom", .step = AboutMushrooms},
    {.food = FoodManager6::Pepperoni, .style = "TutorialPepperoni", .step = AboutPepperoni},
};
const Curriculum<kOpenings> kCurriculum;

// AboutChicken closes the first day, so it carries that day's key, read from kOpenings[0];
// FirstDayIn must stay first. HoldsGuestsBack counts from AboutChicken, 7, upwards, so the topping
// steps 8 to 11 hold guests back too.
constexpr LessonStep kSteps[] = {
    {.number = TakeDough, .station = "BtnDough"},
    {.number = SpreadSauce, .station = "BtnSauce", .beside = "PizzaTable"},
    {.number = IntoTheOven, .station = "PizzaTable"},
    {.number = Baking, .station = "Pan0", .hasRing = false},
    {.number = ServePizza, .station = "Pan0"},
    {.number = AboutChicken, .station = "BtnChicken", .beside = "SideMachine", .learnt = kOpenings[0].style},

    {.number = AboutMozzarella, .station = "BtnMozzarella", .learnt = "TutorialMozarella"},
    {.number = AboutPeppers, .station = "BtnPeppers", .learnt = "TutorialPeppers"},
    {.number = AboutMushrooms, .station = "BtnMushrooms", .learnt = "TutorialMushroom"},
    {.number = AboutPepperoni, .station = "BtnPepperoni", .learnt = "TutorialPepperoni"},
};
}  // namespace

TutorialRes6::TutorialRes6() : KitchenLesson("Tutorial6", {kOpenings, kSteps}) {}

// Goes by the number of guests and not by the day: with guests at 1 a drawn 3 becomes 2, and with
// guests at 2 it stays 3.
int TutorialRes6::OrderKind(int guests, int drawn) {
    constexpr int kOnePizza = 2;
    return guests == 1 ? kOnePizza : drawn;
}

void TutorialRes6::OnServed(const Place&) {
    // Recorded as soon as the pizza is served, before the chicken's step is asked for.
    GameConstan::Learn(std::string_view("TutorialChicken"));
    AfterThanks(AboutChicken);
}
