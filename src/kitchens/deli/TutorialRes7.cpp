#include "kitchens/deli/TutorialRes7.h"

namespace {
using enum TutorialRes7::Step;

constexpr LessonOpening kOpenings[] = {
    {&GameSetting.Num_Levels, 101, "TutorialSubwayDay1", ToastBread},
    {&GameSetting.FoodID2, 1, "TutorialDonut7", AboutDonuts},
    {&GameSetting.FoodID1, 3, "TutorialCheese7", AboutCheese},
    {&GameSetting.FoodID1, 4, "TutorialTomato7", AboutTomatoes},
    {&GameSetting.FoodID3, 1, "TutorialSoup7", AboutSoup},
};
const Registration kSkipped([] { SkipOnceBehind(kOpenings); });

constexpr LessonStep kSteps[] = {
    {.number = ToastBread, .station = "BtnBun"},
    {.number = BreadToasts, .station = "Pan0", .hasHand = false},
    {.number = BreadIsDone, .station = "Pan0"},
    {.number = AddHam, .station = "BtnMeat"},
    {.number = AddSalad, .station = "BtnSalad"},
    {.number = ServeSandwich, .station = "Dish0"},

    {.number = AboutDonuts, .station = "BtnDonut", .learnt = "TutorialDonut7"},
    {.number = AboutCheese, .station = "BtnCheese", .learnt = "TutorialCheese7"},
    {.number = AboutTomatoes, .station = "BtnTomato", .learnt = "TutorialTomato7"},
    {.number = AboutSoup, .station = "BtnSoup", .learnt = "TutorialSoup7"},
};
}  // namespace

TutorialRes7::TutorialRes7() : KitchenLesson("Tutorial7", kOpenings, kSteps) {}

int TutorialRes7::TaughtDish(char course, int /*slot*/, int drawn) {
    constexpr int kWithSalad = 2;
    return course == 'W' && IsFirstDay() ? kWithSalad : drawn;
}

void TutorialRes7::OnServed(const Place& from) {
    Remember("TutorialSalad7");
    KitchenLesson::OnServed(from);
}
