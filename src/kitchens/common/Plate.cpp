#include "kitchens/common/Plate.h"

#include <algorithm>

#include "engine/time/Tween.h"
#include "kitchens/common/Badges.h"
#include "kitchens/common/CookingSmoke.h"
#include "kitchens/common/FoodStack.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Serving.h"
#include "kitchens/common/Tray.h"

// Bare food from a tray, such as a bun, can't be thrown away: it waits for the cooked part. A sponge can, as the oven
// keeps the next one ready, unless a guest waits for what becomes of it.
bool Plate::MayBeBinned() const {
    const auto isBareFrom = [this](const Ref<Tray>& tray) {
        return tray->row.to == row.name && tray->row.food == Holds();
    };
    const bool isOnMenu = idFood() != 0;
    return row.mayBeBinned && row.to == RowName::None && Holds() != 0 && (isOnMenu || !IsAwaited()) &&
           std::ranges::none_of(kitchen.trays, isBareFrom);
}

void Plate::BeginBooster(Booster booster, bool /*isUsedFromPause*/) {
    if (booster == Booster::DoubleCoins && row.to == RowName::None) Badges::DoubleCoins(object);
}

void Plate::OnCreate() {
    stack_ = Food().Add<FoodStack>();
    glint_ = Smokes::Over(Food(), Smokes::kGlint);
}

void Plate::Press() {
    if (Holds() == 0) return;
    if (row.to != RowName::None) {
        PassOn();
        return kitchen.Teach(row.step);
    }
    if (!Serving::Offer(*this)) PressUnwanted();
}

std::vector<std::string> Plate::Layers() const { return kitchen.look.LayersOf(Holds()); }

void Plate::Received(Vec2 from) {
    Food().Show();
    stack_->Show(Layers(), from);
    glint_->Show(idFood() != 0 && idFood() != Kitchen::kOnNoMenu);
}

void Plate::Emptied() {
    stack_->Clear();
    glint_->Hide();
    Food().Hide();
}
