/*
 * Decides what a tap on the pizza table does: ask for food, bake the pizza or throw it away. The
 * first tap on a finished pizza only starts a short wait; the pending call to StartCookingPizza is
 * itself the mark that a pizza is leaving, so no separate flag has to be kept in step.
 */
#include "kitchens/pizza/TablePizza.h"

#include "kitchens/common/Bin.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/pizza/FoodManager6.h"
#include "level/Mishaps.h"

namespace {
constexpr float kSecondTap = 0.3f;  // seconds in which a second tap throws the pizza away
}

// Dough alone leaves nothing after the mask and gives false; dough with sauce leaves the sauce and
// gives true.
bool TablePizza::IsTopped() const { return (Holds() & ~FoodManager6::BunPizza) != 0; }

std::vector<std::string> TablePizza::Layers() const { return kitchen.look.LayersOf(Holds(), "-raw"); }

// A second tap finds IsLeaving true and goes to the bin. During a lesson it does nothing, and the
// pizza still goes to the oven.
void TablePizza::Press() {
    if (!IsTopped()) return AskForFood();
    if (!IsFinished() || IsThrowingTaught()) {
        AskForFood();
        return kitchen.Lesson() ? void() : PressUnwanted();
    }
    if (Mishaps::EndsTheEvening(LevelRun::NoTrash)) return StartCookingPizza();  // no second tap may throw it away
    if (!IsLeaving()) return After(kSecondTap, &TablePizza::StartCookingPizza);
    if (!kitchen.Lesson()) kitchen.bin->TakeDish(*this);
}

// Toppings are checked again because the pizza may have been binned during the wait. The lesson
// moves on only if PassOn succeeds.
void TablePizza::StartCookingPizza() {
    if (IsTopped() && PassOn()) kitchen.Teach(row.step);
}
