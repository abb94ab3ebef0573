/*
 * Holds the parlour's lessons: a first waffle in five steps, and one step for each later food. The
 * first four steps follow the player's taps through the step fields in FoodManager9, and the fifth
 * is set by OnServed. Later foods start at the step that their opening names.
 */
#include "kitchens/icecream/TutorialRes9.h"

#include "kitchens/icecream/FoodManager9.h"

namespace {
using enum TutorialRes9::Step;

constexpr LessonOpening kOpenings[] = {
    FirstDayIn(GameSupport::ICE_CREAM, BakeWaffle),
    {.food = FoodManager9::CookieDough, .style = "CreamCookie", .step = AboutCookies},
    {.food = FoodManager9::Sauce, .style = "CreamSauce", .step = AboutSauce},
    {.food = FoodManager9::Chocolate, .style = "CreamChocolate", .step = AboutChocolate},
    {.food = FoodManager9::Cherry, .style = "CreamCherry", .step = AboutCherries},
    {.food = FoodManager9::Sprinkes, .style = "CreamSprinkes", .step = AboutSprinkles},
};
const Curriculum<kOpenings> kCurriculum;

// TakeOutWaffle covers the baking too, hence waitsForFood. WellDone points at no station, and it
// is the step that carries the first day's key. It reads that key from kOpenings[0], so FirstDayIn
// must stay the first opening.
constexpr LessonStep kSteps[] = {
    {.number = BakeWaffle, .station = "BtnBatter"},
    {.number = TakeOutWaffle, .station = "Pan0", .waitsForFood = true},
    {.number = AddScoop, .station = "BtnVanilla"},
    {.number = ServeWaffle, .station = "Dish0"},
    {.number = WellDone, .learnt = kOpenings[0].style, .isDark = false},

    {.number = AboutCookies, .station = "BtnDough", .learnt = "CreamCookie"},
    {.number = AboutSauce, .station = "BtnSauce", .learnt = "CreamSauce"},
    {.number = AboutChocolate, .station = "BtnChocolate", .learnt = "CreamChocolate"},
    {.number = AboutCherries, .station = "BtnCherry", .learnt = "CreamCherry"},
    {.number = AboutSprinkles, .station = "BtnSprinkles", .learnt = "CreamSprinkes"},
};
}  // namespace

TutorialRes9::TutorialRes9() : KitchenLesson("Tutorial9", {kOpenings, kSteps}) {}
