#include "kitchens/mexican/TutorialRes2.h"

namespace {
using enum TutorialRes2::Step;

constexpr LessonOpening kOpenings[] = {
    {&GameSetting.Num_Levels, 41, "TutorialRes2Day1", TakeTortilla},
    {&GameSetting.FoodID1, 2, "TutorialRiceMexican", AboutRice},
    {&GameSetting.FoodID2, 1, "TutorialTaco", AboutTacos},
    {&GameSetting.FoodID2, 2, "TutorialLettuceMexcian", AboutSalad},
    {&GameSetting.FoodID2, 3, "TutorialTomatoMexcian", AboutTomatoes},
    {&GameSetting.FoodID2, 4, "TutorialCheeseMexcian", AboutCheese},
    {&GameSetting.FoodID3, 1, "TutorialGuacamole", AboutGuacamole},
};
const Registration kSkipped([] { SkipOnceBehind(kOpenings); });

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

TutorialRes2::TutorialRes2() : KitchenLesson("Tutorial2", kOpenings, kSteps) {}
