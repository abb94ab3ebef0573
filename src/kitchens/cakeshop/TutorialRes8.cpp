#include "kitchens/cakeshop/TutorialRes8.h"

namespace {
using enum TutorialRes8::Step;

constexpr LessonOpening kOpenings[] = {
    {&GameSetting.Num_Levels, 16, "CakeShopChocolateIcing", BakeSponge},
    {&GameSetting.FoodID1, 3, "CakeShopChocolateFlake", AboutFlakes},
    {&GameSetting.FoodID1, 5, "CakeShopBlueBurry", AboutBlueberries},
    {&GameSetting.FoodID1, 2, "CakeShopPink", AboutPink},
    {&GameSetting.FoodID1, 4, "CakeShopWhite", AboutWhite},
    {&GameSetting.FoodID1, 1, "CakeShopStrawberry", AboutStrawberries},
};
const Registration kSkipped([] { SkipOnceBehind(kOpenings); });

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

TutorialRes8::TutorialRes8() : KitchenLesson("Tutorial8", kOpenings, kSteps) {}

void TutorialRes8::Enter(int step) {
    if (step == AllLearnt) return FinishTutorialDay1();
    KitchenLesson::Enter(step);
}
