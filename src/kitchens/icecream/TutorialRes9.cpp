#include "kitchens/icecream/TutorialRes9.h"

namespace {
using enum TutorialRes9::Step;

constexpr LessonOpening kOpenings[] = {
    {&GameSetting.Num_Levels, 221, "CreamDay1", BakeWaffle},
    {&GameSetting.FoodID2, 1, "CreamCookie", AboutCookies},
    {&GameSetting.FoodID1, 1, "CreamSauce", AboutSauce},
    {&GameSetting.FoodID2, 2, "CreamChocolate", AboutChocolate},
    {&GameSetting.FoodID1, 2, "CreamCherry", AboutCherries},
    {&GameSetting.FoodID2, 3, "CreamSprinkes", AboutSprinkles},
};
const Registration kSkipped([] { SkipOnceBehind(kOpenings); });

constexpr LessonStep kSteps[] = {
    {.number = BakeWaffle, .station = "BtnBatter"},
    {.number = TakeOutWaffle, .station = "Pan0", .waitsForFood = true},
    {.number = AddScoop, .station = "BtnVanilla"},
    {.number = ServeWaffle, .station = "Dish0"},
    {.number = WellDone, .learnt = "CreamDay1", .isDark = false},

    {.number = AboutCookies, .station = "BtnDough", .learnt = "CreamCookie"},
    {.number = AboutSauce, .station = "BtnSauce", .learnt = "CreamSauce"},
    {.number = AboutChocolate, .station = "BtnChocolate", .learnt = "CreamChocolate"},
    {.number = AboutCherries, .station = "BtnCherry", .learnt = "CreamCherry"},
    {.number = AboutSprinkles, .station = "BtnSprinkles", .learnt = "CreamSprinkes"},
};
}  // namespace

TutorialRes9::TutorialRes9() : KitchenLesson("Tutorial9", kOpenings, kSteps) {}
