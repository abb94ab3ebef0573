#include "kitchens/pizza/TablePizza.h"

#include "kitchens/common/Bin.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/pizza/FoodManager6.h"

namespace {
constexpr float kSecondTap = 0.3f;  // seconds
}

bool TablePizza::IsTopped() const { return (Holds() & ~FoodManager6::BunPizza) != 0; }

std::vector<std::string> TablePizza::Layers() const { return kitchen.look.LayersOf(Holds(), "-raw"); }

void TablePizza::Received(Vec2 from) {
    Plate::Received(from);
    if (!IsTopped()) SoundManager::PlaySound(object, "pizza_dough");
}

void TablePizza::Press() {
    if (!IsTopped()) Refuse(Food());
    if (!IsLeaving()) return After(kSecondTap, &TablePizza::StartCookingPizza);
    if (!IsTopped() || kitchen.Lesson()) return;
    PlaySoundOf(&SoundManager::Sound_TapFood);
    kitchen.bin->TakeDish(*this);
}

void TablePizza::StartCookingPizza() {
    if (!IsTopped() || !PassOn()) return;
    SoundManager::PlaySound(object, "pizza_peel");
    kitchen.Teach(row.step);
}
