#include "kitchens/donut/TutorialRes3.h"

namespace {
using enum TutorialRes3::Step;

constexpr LessonOpening kOpenings[] = {
    {&GameSetting.Num_Levels, 71, "TutorialDay1Res3", FryDonut},
    {&GameSetting.FoodID1, 2, "TutorialSugar", AboutSugar},
    {&GameSetting.FoodID1, 3, "TutorialJelly", AboutJam},
    {&GameSetting.FoodID1, 4, "TutorialSwirl", AboutSwirls},
    {&GameSetting.FoodID2, 1, "TutorialChocolateDonut", AboutChocolate},
    {&GameSetting.FoodID2, 2, "TutorialIcing", AboutIcing},
    {&GameSetting.FoodID3, 1, "TutorialDonutHole", AboutHoles},
};
const Registration kSkipped([] { SkipOnceBehind(kOpenings); });

constexpr LessonStep kSteps[] = {
    {.number = FryDonut, .station = "BtnVanilla"},
    {.number = DonutFries, .station = "Pan0", .hasHand = false},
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

TutorialRes3::TutorialRes3() : KitchenLesson("Tutorial3", kOpenings, kSteps) {}
