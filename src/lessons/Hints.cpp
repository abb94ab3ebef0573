#include "lessons/Hints.h"

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "lessons/HandPointer.h"
#include "level/GameManage.h"
#include "level/LevelState.h"
#include "level/ListOrder.h"
#include "level/PlayerController.h"
#include "level/Reach.h"

namespace {
// Opens the hint T. Null: the player knows it already, or this is not the time for it.
template <class T>
T* Open() {
    return GameSetting.state == LevelState::Playing && GameSetting.hasLessons ? T::Open() : nullptr;
}
}  // namespace

void Hints::OnCreate() {
    LevelNews::FoodBurnt.Listen(*this, [](Object& pan) {
        if (GameSetting.ChosenRestaurant().id != GameSupport::BURGER) return;
        if (Reach::IsEverybodyServed()) return;  // no guest is left to cook for
        // The hint asks the player to use the bin. Where the bin is forbidden, the hint comes only if a second chance
        // is free.
        if (GameSetting.LevelNoTrash() && !GameSetting.IsHelpFree()) return;
        if (auto* hint = Open<TutorialBurn>()) hint->Explain(pan);
    });
    LevelNews::DishBinned.Listen(*this, [] {
        if (auto* hint = Open<TutorialTrash>()) hint->Explain({});
    });
    LevelNews::DishInTheWay.Listen(*this, [](Object& unwanted) {
        if (GameSetting.LevelNoTrash() || GameSetting.isTutorial() || Reach::IsEverybodyServed()) return;
        if (auto* hint = Open<TutorialTrash>()) hint->LetThrowAway(unwanted);
    });
    LevelNews::GuestLeftHungry.Listen(*this, [this](PlayerController& guest) { CallTutorialCustomer(guest.body); });

    isFirstTip_ = GameSetting.Num_Levels == 1 && !GameConstan::Knows(Restaurants.front());
    LevelNews::GuestServed.Listen(*this, [this](PlayerController& guest) {
        // A player who skipped the first lesson is shown the tip all the same.
        if (std::exchange(isFirstTip_, false) && !GameSetting.isTutorial())
            HandPointer::PointAt(*guest._target->Get<ListOrder>()->Coins);
    });
}

// Where no guest may leave hungry, the player is offered a second chance first.
Task Hints::CallTutorialCustomer(Ref<Object> guest) {
    co_await Until([] { return GameSetting.state != LevelState::Offered; });
    if (auto* hint = Open<TutorialCustomer>()) hint->Explain(guest);
}
