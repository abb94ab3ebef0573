#include "kitchens/common/Plate.h"

#include "engine/time/Tween.h"
#include "kitchens/common/CookingSmoke.h"
#include "kitchens/common/FoodStack.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/KitchenTeacher.h"
#include "kitchens/common/Serving.h"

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
    if (idFood() == 0) return Refuse(object);
    if (!Serving::Offer(*this)) NobodyWantsIt();
}

void Plate::NobodyWantsIt() {
    const KitchenTeacher* lesson = kitchen.Lesson();  // it may need what is on the plate
    const bool mayGo = MayBeBinned() && (!lesson || lesson->MayBin(*this));
    if (mayGo) PressUnwanted();
    else Refuse(object);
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
