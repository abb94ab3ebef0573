#include "lessons/Hints.h"

#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "engine/touch/Button.h"
#include "lessons/HandPointer.h"
#include "lessons/Teacher.h"
#include "level/LevelState.h"
#include "level/ListOrder.h"
#include "level/Mishaps.h"
#include "level/PlayerController.h"
#include "level/Reach.h"
#include "level/ShiftKitchen.h"
#include "level/Verdict.h"

namespace {
Teacher& TeacherOf(Object& hint) { return *hint.Get<Teacher>(); }

Ref<Object> Bin() { return ShiftKitchen::running ? ShiftKitchen::running->RecycleBin : nullptr; }

// Opens the hint. None: it is known already, or this is not the time for it.
template <class T>
T* Open() {
    if (LevelState::Now() != LevelState::Playing) return nullptr;
    if (!GameSetting.hasLessons || T::intance || !T::HasTutorial(T::kKey)) return nullptr;
    Object* hint = SceneHandle::Open(std::string("Prefab/Tutorial/").append(T::kKey));
    return hint ? hint->Get<T>() : nullptr;
}
}  // namespace

void Hints::OnCreate() {
    ShiftNews::FoodBurnt.Listen(*this, [this](Object& pan) {
        if (GameSetting.ChosenRestaurant().id != GameSupport::BURGER) return;
        if (Reach::IsEverybodyServed()) return;  // no guest is left to cook for
        // Where the bin is forbidden, the cook asks for a mishap: only if it costs the player nothing.
        if (GameSetting.LevelNoTrash() && object.Get<Verdict>()->PriceOfMishap() != 0) return;
        if (auto* hint = Open<TutorialBurn>()) hint->Explain(pan);
    });
    ShiftNews::DishBinned.Listen(*this, [] { Open<TutorialTrash>(); });
    ShiftNews::DishInTheWay.Listen(*this, [](Object& unwanted) {
        if (GameSetting.LevelNoTrash() || GameSetting.isTutorial() || Reach::IsEverybodyServed()) return;
        if (auto* hint = Open<TutorialTrash>()) hint->LetThrowAway(unwanted);
    });
    ShiftNews::GuestLeftHungry.Listen(*this, [this](PlayerController& guest) { CallTutorialCustomer(guest.body); });

    isFirstTip_ = GameSetting.Num_Levels == 1 && !GameConstan::Knows(Restaurants.front());
    ShiftNews::GuestServed.Listen(*this, [this](PlayerController& guest) {
        // A player who skipped the first lesson is shown the tip all the same.
        if (std::exchange(isFirstTip_, false) && !GameSetting.isTutorial())
            HandPointer::PointAt(*guest._target->Get<ListOrder>()->Coins);
    });
}

// Where no guest may leave hungry, the player is offered a second chance first.
Task Hints::CallTutorialCustomer(Ref<Object> guest) {
    co_await Until([] { return LevelState::Now() != LevelState::Offered; });
    if (auto* hint = Open<TutorialCustomer>()) hint->Explain(guest);
}

void TutorialBurn::Explain(Object& pan) {
    const char* words = GameSetting.LevelNoBurn()    ? "Tutorial1402"
                        : GameSetting.LevelNoTrash() ? "Tutorial1401"
                                                     : "Tutorial1400";
    TeacherOf(object).Show({.words = words, .lit = {pan}, .isSad = true});
    ShiftNews::BurntFoodBinned.Listen(*this, [this](Object&) {
        Learnt();
        Mishaps::Judge(LevelRun::NoBurn);
        Mishaps::Judge(LevelRun::NoTrash);
    });
}

bool TutorialCustomer::Detains(const PlayerController* guest) const { return guest->body == guest_; }

void TutorialCustomer::Explain(const Ref<Object>& guest) {
    guest_ = guest;
    TeacherOf(object).Show(
        {.words = "Tutorial1410", .lit = {nullptr, guest}, .onward = [this] { FinishTutorial(); }, .isSad = true});
}

// The player has just tapped the bin, and tries it out at once.
void TutorialTrash::LetThrowAway(Object& dish) {
    dish_ = dish;
    object["Bubble/btnSkip"].Add<Button>([this] { FinishTutorial(); });
    ShiftNews::DishBinned.Listen(*this, [this] { SetStep(1); });
    ShiftNews::Earned.Listen(*this, [this] {  // a guest wanted it after all: another time
        if (CurrentStep == 0) object.Destroy();
    });
}

void TutorialTrash::OnCreate() {
    Hint::OnCreate();
    CurrentStep = 0;
}

void TutorialTrash::SetStep(int step) {
    CurrentStep = step;
    if (step == 0 && dish_)
        TeacherOf(object).Show({.words = "Tutorial1422", .lit = {dish_}, .tapsTwice = true, .hasSkip = true});
    else if (step == 0)
        TeacherOf(object).Show(
            {.words = "Tutorial1420", .lit = {Bin()}, .onward = [this] { SetStep(1); }, .hasHand = false});
    if (step == 1)
        TeacherOf(object).Show(
            {.words = "Tutorial1421", .lit = {Bin()}, .onward = [this] { FinishTutorial(); }, .hasHand = false});
}

void TutorialTrash::FinishTutorial() {
    Learnt();
    Mishaps::Judge(LevelRun::NoTrash);
}
