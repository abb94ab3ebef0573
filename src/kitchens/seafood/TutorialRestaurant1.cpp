#include "kitchens/seafood/TutorialRestaurant1.h"

namespace {
using enum TutorialRestaurant1::Step;

constexpr LessonOpening kOpenings[] = {
    {&GameSetting.Num_Levels, 191, "TutorialSeafoodDay1", GrillFish},
    {&GameSetting.FoodID2, 1, "TutorialShrimp", AboutLobsters},
    {&GameSetting.FoodID1, 1, "TutorialMazine", AboutFishSauce},
    {&GameSetting.FoodID2, 3, "TutorialLettuce", AboutButter},
    {&GameSetting.FoodID3, 1, "TutorialSoup", AboutSoup},
    {&GameSetting.FoodID2, 2, "TutorialSalad", AboutLettuce},
    {&GameSetting.FoodID1, 2, "TutorialLemon", AboutLemons},
};

constexpr LessonStep kSteps[] = {
    {.number = GrillFish, .station = "BtnFish"},
    {.number = FishGrills, .station = "Pan0", .hasHand = false},
    {.number = FishIsDone, .station = "Pan0"},
    {.number = ServeFish, .station = "Dish0"},

    {.number = AboutLobsters, .station = "BtnLobster", .learnt = "TutorialShrimp"},
    {.number = AboutFishSauce, .station = "BtnFishSauce", .learnt = "TutorialMazine"},
    {.number = AboutButter, .station = "BtnLobsterSauce", .learnt = "TutorialLettuce"},
    {.number = AboutSoup, .station = "BtnSoup", .learnt = "TutorialSoup"},
    {.number = AboutLettuce, .station = "BtnLettuce", .learnt = "TutorialSalad"},
    {.number = AboutLemons, .station = "BtnLemon", .learnt = "TutorialLemon"},
};
}  // namespace

TutorialRestaurant1::TutorialRestaurant1() : KitchenLesson("Tutorial5", kOpenings, kSteps) {}
