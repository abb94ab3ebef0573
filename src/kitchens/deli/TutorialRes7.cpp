/*
 * Teaches the deli's first sandwich and, later, each new food on the menu. kOpenings picks the
 * step at which a lesson starts, kSteps says what that step points at, and the constructor hands
 * both tables to KitchenLesson. The overrides fix the first day's dish and record that salad was
 * learnt along with it.
 */
#include "kitchens/deli/TutorialRes7.h"

#include "kitchens/deli/FoodManager7.h"

namespace {
using enum TutorialRes7::Step;

constexpr LessonOpening kOpenings[] = {
    FirstDayIn(GameSupport::DELI, ToastBread),
    {.food = FoodManager7::Donut, .style = "TutorialDonut7", .step = AboutDonuts},
    {.food = FoodManager7::Cheese, .style = "TutorialCheese7", .step = AboutCheese},
    {.food = FoodManager7::Tomato, .style = "TutorialTomato7", .step = AboutTomatoes},
    {.food = FoodManager7::Soup, .style = "TutorialSoup7", .step = AboutSoup},
};
const Curriculum<kOpenings> kCurriculum;

// The numbers don't follow the order of the lesson: AddSalad is 10, yet stands between 3 and 4.
// HoldsGuestsBack compares numbers, so 10 > 4 holds guests back during the salad step as well.
constexpr LessonStep kSteps[] = {
    {.number = ToastBread, .station = "BtnBun"},
    {.number = BreadToasts, .station = "Pan0", .hasRing = false},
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

TutorialRes7::TutorialRes7() : KitchenLesson("Tutorial7", {kOpenings, kSteps}) {}

// On the first day course 'W' gives dish 2 whatever was drawn, so a drawn 0 becomes 2. Other
// courses and other days keep the draw.
int TutorialRes7::TaughtDish(char course, int /*slot*/, int drawn) {
    constexpr int kWithSalad = 2;
    return course == 'W' && IsFirstDay() ? kWithSalad : drawn;
}

void TutorialRes7::OnServed(const Place& from) {
    // No opening has this key, because salad is taught as a part of the first sandwich.
    GameConstan::Learn(std::string_view("TutorialSalad7"));
    KitchenLesson::OnServed(from);
}
