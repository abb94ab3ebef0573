/*
 * Runs the mat by the states of its timer. Food that WouldTake lets in is laid out by Received; a
 * press on a complete recipe calls RunAnimationSushi, which sets the timer to Raw; RunOut turns it
 * to Done, and the next press passes the roll to the place that Next picks. Emptied brings
 * everything back to the start. Press adds throwing away on top of RollOrPlate, while TableSushi
 * calls RollOrPlate directly.
 */
#include "kitchens/sushi/ItemFood.h"

#include <algorithm>

#include "engine/picture/Figure.h"
#include "engine/time/Tween.h"
#include "kitchens/common/Bin.h"
#include "kitchens/common/FoodStack.h"
#include "kitchens/common/Toss.h"
#include "kitchens/sushi/FoodManage4.h"
#include "kitchens/sushi/TutorialRes4.h"
#include "level/Mishaps.h"
#include "ui/effects/Motions.h"

namespace {
constexpr Foods Rice = FoodManage4::Rice;
constexpr Foods Seaweed = FoodManage4::Seaweed;
constexpr Foods Tuna = FoodManage4::Tuna;
constexpr Foods Salmon = FoodManage4::Salmon;
constexpr Foods Avocado = FoodManage4::Avocado;

constexpr float kRolling = 1;  // seconds

constexpr std::pair<Foods, std::string_view> kDrawn[] = {
    {Seaweed, "Sheet/Spread/Seaweed"}, {Rice, "Sheet/Spread/Rice"},     {Avocado, "FillingLeft/Avocado"},
    {Tuna, "FillingRight/Tuna"},       {Salmon, "FillingRight/Salmon"},
};
}  // namespace

void ItemFood::OnCreate() {
    animate_ = object.Add<Figure>();
    button_ = kitchen.object["BtnRoll"];
    Food().Add<FoodStack>();
    for (const auto& [food, part] : kDrawn) kitchen.look.Wear(object[part], food);
    Emptied();
}

// The mat takes only food that can still become a roll on the menu. Anything else would block the only mat.
bool ItemFood::WouldTake(Foods held, Foods food) const {
    const auto fits = [all = held | food](const Dish& dish) { return dish.IsOpen() && HasAll(dish.madeOf, all); };
    // Holding Rice and Tuna, the mat refuses a second Tuna by the bit they share, and refuses
    // Salmon unless an open dish is made of all three.
    return !isDone() && !(held & food) && std::ranges::any_of(kitchen.menu.dishes, fits);
}

// True for a complete recipe that isn't rolled yet as well as for a roll, so RollOrPlate still
// asks isDone() to tell rolling from plating.
bool ItemFood::MayPassOn() const { return isDone() || (kitchen.menu.MadeOf(Holds()) && IsFinished()); }

void ItemFood::OnFrame() {
    Place::OnFrame();
    button_->drawOrder = object.drawOrder;
}

void ItemFood::Press() {
    if (Holds() == 0) return;
    if (!kitchen.Lesson() && Mishaps::EndsTheEvening(LevelRun::NoTrash)) {
        // Asked before RollOrPlate, which can start the rolling or empty the mat and so change the
        // answer.
        const bool stays = !IsBusy() && !MayPassOn();
        RollOrPlate();
        return stays ? PressUnwanted() : void();
    }
    if (!isDone() && Time::now - lastTap_ <= (IsThrowingTaught() ? kSlow : kQuick)) return ThrowAway();
    // Outside the lesson, a tap at 10.0 that starts the rolling and a second at 10.2 throw the
    // food away. Taps during the rolling aren't noted, so two more at 10.5 and 10.7 do nothing.
    // This stands before the refusal below, or the lesson's second tap would have no first one to
    // count from.
    if (!isDone() && !IsBusy()) lastTap_ = Time::now;
    if (IsThrowingTaught() && MayBeBinned()) return Refuse(object);
    RollOrPlate();
}

void ItemFood::RollOrPlate() {
    if (IsBusy()) return;
    if (!MayPassOn()) return AskForFood();
    if (!isDone()) return RunAnimationSushi();
    if (PassOn()) kitchen.Teach(row.step);
}

// If all plates have wasabi on them, the roll goes to one of those even if nobody wants it with wasabi, or it would
// block the only mat.
Place* ItemFood::Next() const {
    Place* wanted = Place::Next();
    const auto& plates = kitchen.Places(row.to);
    // One plate that refuses the roll is enough to make it wait for a wanted place.
    const bool isStuck = std::ranges::all_of(plates, [this](const Ref<Place>& one) { return one->Takes(Holds()); });
    return wanted || !isStuck ? wanted : plates.front().Get();
}

// During a lesson the food stays, unless the lesson teaches to throw it away.
void ItemFood::ThrowAway() {
    // In the lesson the bin isn't called from here: TutorialRes4::Enter empties the mat when it
    // gets to MatIsClear.
    if (!kitchen.Lesson()) kitchen.bin->TakeDish(*this);
    else if (IsThrowingTaught()) kitchen.Teach(TutorialRes4::MatIsClear);
}

void ItemFood::RunAnimationSushi() {
    animate_->Play("sushi-roll");
    animate_->Then("sushi-roll-waits");
    SoundManager::PlaySound(object, "sushi_roll");
    time.Turn(TimeCooking::Raw, kRolling);
    kitchen.Teach(TutorialRes4::Rolling);
}

void ItemFood::RunOut() {
    time.Turn(TimeCooking::Done);
    kitchen.Teach(TutorialRes4::PlateRoll);
}

void ItemFood::Received(Vec2 from) {
    for (const auto& [food, part] : kDrawn) {
        Object& laid = object[part];
        if (!(Holds() & food) || laid.IsShown()) continue;
        laid.Show();
        Toss(laid, from + laid.CanvasPosition() - object.CanvasPosition());  // the hand holds the sheet at its edge
    }
    SoundManager::Play("sushi_pat");
    Food().Get<FoodStack>()->ShowAtOnce(kitchen.look.LayersOf(Holds()));
}

void ItemFood::Emptied() {
    time.Turn(TimeCooking::Empty);
    animate_->Play("");
    for (const auto& [food, part] : kDrawn) {
        Object& laid = object[part];
        // A tween still running would go on moving the part after the reset below.
        Tween::Stop(laid);
        laid.position = {};
        laid.scale = {1, 1};
        laid.drawOrder.reset();
        laid.Hide();
    }
}

void TableSushi::OnPress(const Touch&) {
    if (!GameSetting.hasGuests) return;
    PressFeedback(object);
    ItemFood& mat = *kitchen_.object["Mat"].Get<ItemFood>();
    if (mat.Holds() == 0) Refuse(object);
    else mat.RollOrPlate();
}
