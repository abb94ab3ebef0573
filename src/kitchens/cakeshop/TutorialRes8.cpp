/*
 * Teaches the first sponge and cannoli, then gives single lessons when a new food reaches the
 * menu. An opening picks the starting step, kSteps tells where each step points, and the kitchen's
 * trays and rows, with OnServed, move the lesson on. Reaching AllLearnt ends the first day.
 */
#include "kitchens/cakeshop/TutorialRes8.h"

#include "kitchens/cakeshop/FoodManager8.h"

namespace {
using enum TutorialRes8::Step;

// Each food's style equals the learnt key of its step in kSteps: PinkIcing opens AboutPink, which
// marks CakeShopPink as learnt.
constexpr LessonOpening kOpenings[] = {
    FirstDayIn(GameSupport::CAKE_SHOP, BakeSponge),
    {.food = FoodManager8::ChocolateFlake, .style = "CakeShopChocolateFlake", .step = AboutFlakes},
    {.food = FoodManager8::BlueBurry, .style = "CakeShopBlueBurry", .step = AboutBlueberries},
    {.food = FoodManager8::PinkIcing, .style = "CakeShopPink", .step = AboutPink},
    {.food = FoodManager8::WhiteIcing, .style = "CakeShopWhite", .step = AboutWhite},
    {.food = FoodManager8::Strawberry, .style = "CakeShopStrawberry", .step = AboutStrawberries},
};
const Curriculum<kOpenings> kCurriculum;

constexpr LessonStep kSteps[] = {
    {.number = BakeSponge, .station = "BtnBatter"},
    {.number = TakeOutSponge, .station = "Pan0", .waitsForFood = true},
    {.number = IceCake, .station = "BtnChocolate"},
    {.number = ServeCake, .station = "Dish0"},
    {.number = FryCanolli, .station = "BtnDough"},
    {.number = TakeOutCanolli, .station = "PanB0", .waitsForFood = true, .event = 22},

    {.number = AboutFlakes, .station = "BtnFlake", .learnt = "CakeShopChocolateFlake"},
    {.number = AboutBlueberries, .station = "BtnBlueberry", .learnt = "CakeShopBlueBurry"},
    {.number = AboutPink, .station = "BtnPink", .learnt = "CakeShopPink"},
    {.number = AboutWhite, .station = "BtnWhite", .learnt = "CakeShopWhite"},
    {.number = AboutStrawberries, .station = "BtnStrawberry", .learnt = "CakeShopStrawberry"},
};
}  // namespace

TutorialRes8::TutorialRes8() : KitchenLesson("Tutorial8", {kOpenings, kSteps}) {}

void TutorialRes8::Enter(int step) {
    // AllLearnt has no entry in kSteps, so it must be caught before the base class enters a step.
    if (step == AllLearnt) return FinishTutorialDay1();
    KitchenLesson::Enter(step);
}
