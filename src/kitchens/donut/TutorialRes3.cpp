/*
 * Holds the donut shop's lessons: frying the first donut, and a single step for each food that
 * comes later. An opening ties a food to a key and a first step, and the step names the station to
 * point at. The moves between the first day's steps are not here but in the step fields of
 * FoodManage2's tables.
 */
#include "kitchens/donut/TutorialRes3.h"

#include "kitchens/donut/FoodManage2.h"

namespace {
using enum TutorialRes3::Step;

constexpr LessonOpening kOpenings[] = {
    FirstDayIn(GameSupport::DONUT, FryDonut),
    {.food = FoodManage2::Sugar, .style = "TutorialSugar", .step = AboutSugar},
    {.food = FoodManage2::Jelly, .style = "TutorialJelly", .step = AboutJam},
    {.food = FoodManage2::Swirl, .style = "TutorialSwirl", .step = AboutSwirls},
    {.food = FoodManage2::Chocolate, .style = "TutorialChocolateDonut", .step = AboutChocolate},
    {.food = FoodManage2::ChocolateIcing, .style = "TutorialIcing", .step = AboutIcing},
    {.food = FoodManage2::Hole, .style = "TutorialDonutHole", .step = AboutHoles},
};
// The table is a template argument, so it has to stay an object with static storage and can't
// become a local.
const Curriculum<kOpenings> kCurriculum;

// Each .learnt repeats the .style of the opening that leads to its step, so change the two
// together. DonutFries has no ring, as the donut in Pan0 is not ready until DonutIsDone.
constexpr LessonStep kSteps[] = {
    {.number = FryDonut, .station = "BtnVanilla"},
    {.number = DonutFries, .station = "Pan0", .hasRing = false},
    {.number = DonutIsDone, .station = "Pan0"},
    {.number = ServeDonut, .station = "Dish0"},

    {.number = AboutSugar, .station = "BtnSugar", .learnt = "TutorialSugar"},
    {.number = AboutJam, .station = "BtnJelly", .learnt = "TutorialJelly"},
    {.number = AboutSwirls, .station = "BtnSwirl", .learnt = "TutorialSwirl"},
    {.number = AboutChocolate, .station = "BtnChocolate", .learnt = "TutorialChocolateDonut"},
    {.number = AboutIcing, .station = "BtnChocolateIcing", .learnt = "TutorialIcing"},
    {.number = AboutHoles, .station = "SideMachine", .learnt = "TutorialDonutHole"},
};
}  // namespace

TutorialRes3::TutorialRes3() : KitchenLesson("Tutorial3", {kOpenings, kSteps}) {}
