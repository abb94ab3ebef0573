#include "kitchens/seafood/TutorialRestaurant1.h"

#include "kitchens/common/Place.h"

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
    {.number = ServeSoda, .station = "Drinks"},
    {.number = SodaIsServed, .station = "Drinks", .hasHand = false, .next = GuestsGoOn},
    {.number = GuestsGoOn, .station = "BtnFish"},
    {.number = FishIsBinned, .station = "Bin", .hasHand = false, .next = GrillFish},

    {.number = AboutLobsters, .station = "BtnLobster", .learnt = "TutorialShrimp"},
    {.number = AboutFishSauce, .station = "BtnFishSauce", .learnt = "TutorialMazine"},
    {.number = AboutButter, .station = "BtnLobsterSauce", .learnt = "TutorialLettuce"},
    {.number = AboutSoup, .station = "BtnSoup", .learnt = "TutorialSoup"},
    {.number = AboutLettuce, .station = "BtnLettuce", .learnt = "TutorialSalad"},
    {.number = AboutLemons, .station = "BtnLemon", .learnt = "TutorialLemon"},
};

bool IsForFish(const Place& place) { return place.row.name == RowName::Dish; }
}  // namespace

TutorialRestaurant1::TutorialRestaurant1() : KitchenLesson("Tutorial5", kOpenings, kSteps) {}

int TutorialRestaurant1::OrderKind(int guests, int drawn) {
    constexpr int kOneSoda = 2;
    if (guests != 2) return KitchenLesson::OrderKind(guests, drawn);
    if (IsFirstDay()) SetStep(ServeSoda);
    return kOneSoda;
}

void TutorialRestaurant1::OnServed(const Place& from) {
    if (IsForFish(from) || CurrentStep == ServeFish) KitchenLesson::OnServed(from);
    else if (IsFirstDay()) SetStep(SodaIsServed);
}

void TutorialRestaurant1::OnBinned(const Place& plate) {
    if (IsFirstDay() && IsForFish(plate)) SetStep(FishIsBinned);
}
