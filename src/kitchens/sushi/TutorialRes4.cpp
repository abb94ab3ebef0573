/*
 * Teaches the first roll, then on the next level how to clear the mat, and later one step for each
 * new food. The kitchen drives much of it: trays, rows and the mat name or teach the steps that
 * fit what the player has just done. Enter gets the mat ready for ClearMat and MatIsClear before
 * the base class takes the step over. From MatIsClear on, the next fields lead to ReadBoard.
 */
#include "kitchens/sushi/TutorialRes4.h"

#include "kitchens/common/Bin.h"
#include "kitchens/common/Place.h"
#include "kitchens/sushi/FoodManage4.h"

namespace {
using enum TutorialRes4::Step;

constexpr LessonOpening kOpenings[] = {
    FirstDayIn(GameSupport::SUSHI, TakePlate),
    {.level = RestaurantOf(GameSupport::SUSHI).firstLevel + 1, .style = TutorialRes4::kSecondDay, .step = ClearMat},
    {.food = FoodManage4::Salmon, .style = "TutorialSalmon", .step = AboutSalmon},
    {.food = FoodManage4::Avocado, .style = "TutorialAvocado", .step = AboutAvocado},
    {.food = FoodManage4::Seaweed, .style = "TutorialSeaweed", .step = AboutSeaweed},
    {.food = FoodManage4::Soup, .style = "TutorialSoupSushi", .step = AboutSoup},
    {.food = FoodManage4::Onion, .style = "TutorialOnion", .step = AboutOnion},
};
const Curriculum<kOpenings> kCurriculum;

// Numbers above ServeRoll, 8, also hold guests back through HoldsGuestsBack, as ClearMat, 9, does,
// so a step's number can't be picked freely.
constexpr LessonStep kSteps[] = {
    {.number = TakePlate, .station = "BtnPlate"},
    {.number = StartRice, .station = "Pan0", .beside = "Dish0"},
    {.number = RiceCooks, .words = "rice-needs-peace", .station = "Pan0", .hasHand = false},
    {.number = FillBowls, .station = "Pan0"},
    {.number = SpreadRice, .station = "Rice0", .beside = "Mat"},
    {.number = AddTuna, .station = "BtnTuna", .beside = "Mat"},
    {.number = Roll, .station = "Mat"},
    {.number = Rolling, .words = "Tutorial406", .station = "Mat", .hasRing = false},
    {.number = PlateRoll, .station = "Mat", .beside = "Dish0"},
    {.number = ServeRoll, .station = "Dish0"},

    {.number = ClearMat, .station = "Mat", .tapsTwice = true},
    {.number = MatIsClear, .station = "Mat", .beside = "Bin", .hasHand = false, .next = AboutWasabi},
    {.number = AboutWasabi, .station = "BtnWasabi", .next = ReadBoard},
    {.number = ReadBoard, .station = "MenuBoard"},

    {.number = AboutSalmon, .station = "BtnSalmon", .learnt = "TutorialSalmon"},
    {.number = AboutAvocado, .station = "BtnAvocado", .learnt = "TutorialAvocado"},
    {.number = AboutSeaweed, .station = "BtnSeaweed", .learnt = "TutorialSeaweed"},
    {.number = AboutSoup, .station = "SideMachine", .learnt = "TutorialSoupSushi"},
    {.number = AboutOnion, .station = "BtnOnion", .learnt = "TutorialOnion"},
};
}  // namespace

TutorialRes4::TutorialRes4() : KitchenLesson("Tutorial4", {kOpenings, kSteps}) {}

// Neither argument matters: the answer is kind 1 each time.
int TutorialRes4::OrderKind(int /*guests*/, int /*drawn*/) {
    constexpr int kOneRoll = 1;
    return kOneRoll;
}

void TutorialRes4::Enter(int step) {
    Place& mat = *kitchen.Places(RowName::Bench).front();
    // The player learns to throw something away. The lesson puts that food there itself, so it breaks no rule of the
    // evening.
    if (step == ClearMat && mat.Holds() == 0) mat.Put(FoodManage4::Tuna, kitchen.object["BtnTuna"].CanvasPosition());
    // ItemFood::ThrowAway only asks for this step during the lesson, so the food goes into the bin
    // here; an empty mat has nothing to take.
    if (step == MatIsClear && mat.Holds() != 0) kitchen.bin->Take(mat);
    KitchenLesson::Enter(step);
}
