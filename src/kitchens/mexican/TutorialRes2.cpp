/*
 * Holds the cantina's lessons: the first burrito in four steps, and one step for each food added
 * later. The burrito's steps advance through FoodManage1's tables: the tortilla's tray leads to
 * FrySteak, the steak's tray to FillTortilla, and the pan to ServeBurrito. The keys are plain
 * strings that must agree between the two tables here.
 */
#include "kitchens/mexican/TutorialRes2.h"

#include "kitchens/mexican/FoodManage1.h"

namespace {
using enum TutorialRes2::Step;

constexpr LessonOpening kOpenings[] = {
    FirstDayIn(GameSupport::MEXICAN, TakeTortilla),
    {.food = FoodManage1::Rice, .style = "TutorialRiceMexican", .step = AboutRice},
    {.food = FoodManage1::Taco, .style = "TutorialTaco", .step = AboutTacos},
    {.food = FoodManage1::Salad, .style = "TutorialLettuceMexcian", .step = AboutSalad},
    {.food = FoodManage1::Tomato, .style = "TutorialTomatoMexcian", .step = AboutTomatoes},
    {.food = FoodManage1::Cheese, .style = "TutorialCheeseMexcian", .step = AboutCheese},
    {.food = FoodManage1::Guacamol, .style = "TutorialGuacamole", .step = AboutGuacamole},
};
const Curriculum<kOpenings> kCurriculum;

// HoldsGuestsBack counts every number above FillTortilla, which is 2, so ServeBurrito and all the
// later lessons hold guests back. Keep that in mind when numbering a new step. FillTortilla begins
// while the steak is still raw, hence waitsForFood.
constexpr LessonStep kSteps[] = {
    {.number = TakeTortilla, .station = "BtnTortilla"},
    {.number = FrySteak, .station = "BtnSteak"},
    {.number = FillTortilla, .station = "Pan0", .waitsForFood = true},
    {.number = ServeBurrito, .station = "Dish0"},

    {.number = AboutTacos, .station = "BtnShell", .learnt = "TutorialTaco"},
    {.number = AboutRice, .station = "BtnRice", .learnt = "TutorialRiceMexican"},
    {.number = AboutGuacamole, .station = "SideMachine", .learnt = "TutorialGuacamole"},
    {.number = AboutSalad, .station = "BtnSalad", .learnt = "TutorialLettuceMexcian"},
    {.number = AboutTomatoes, .station = "BtnTomato", .learnt = "TutorialTomatoMexcian"},
    {.number = AboutCheese, .station = "BtnCheese", .learnt = "TutorialCheeseMexcian"},
};
}  // namespace

// Some keys are spelt "Mexcian". The spelling is the same in .style and .learnt, and has to stay
// so.
TutorialRes2::TutorialRes2() : KitchenLesson("Tutorial2", {kOpenings, kSteps}) {}
