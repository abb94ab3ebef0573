/*
 * Decides what a tap on a station does. Press picks by FoodID: buns and toppings go on a dish, raw
 * meat goes into a pan, and a tap on a pan serves or bins its patty. The state of a dish is a
 * number kept in GameManage, which the rules below match and replace. Drinks don't go through
 * Press: OnEnable starts their clocks, and Refill starts one again when a glass is taken.
 */
#include "kitchens/burger/DragButton.h"

#include <algorithm>

#include "ads/SupportTracking.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"
#include "kitchens/burger/FoodManage.h"
#include "kitchens/burger/Glass.h"
#include "kitchens/burger/TutorialController.h"
#include "kitchens/common/CookingClock.h"
#include "level/GameManage.h"

namespace {
// A dish before and after, the code it is served by then, and its look.
constexpr int kOnNoMenu = 99;
constexpr DishRule kBun[] = {{0, 1, DishRule::kSameCode, "_7"}};
constexpr DishRule kPatty[] = {{1, 2, 1, "_1"}};
// Lettuce and tomato end the same in either order: 2 to 3 to 4, or 2 to 7 to 4, served as code 5
// with the look "_6".
constexpr DishRule kLettuce[] = {{2, 3, 3, "_3"}, {7, 4, 5, "_6"}};
constexpr DishRule kTomato[] = {{3, 4, 5, "_6"}, {2, 7, kOnNoMenu, "_8"}};
// Bacon on a bare patty makes dish 5, which is on no menu; cheese then turns it into 6, served as
// code 4.
constexpr DishRule kBacon[] = {{2, 5, kOnNoMenu, "_2"}, {9, 6, 4, "_5"}};
constexpr DishRule kCheese[] = {{5, 6, 4, "_5"}, {2, 9, 2, "_4"}};

// Whatever came of the press.
void Teach(int step) {
    if (TutorialController::isTutorial) TutorialController::instance->SetStep(step);
}
}  // namespace

PlaceRow DragButton::Dishes() {
    GameManage& level = Manage();
    return {level.ListDish_Bugger, level.SetState_ListDish_Bugger, "Bugger", GameSetting.Dish_Bugger_Num};
}

PlaceRow DragButton::Pans() {
    GameManage& level = Manage();
    return {level.Round_Pan, level.SetState_Round_Pan, "Meat", GameSetting.Round_Pan_Num};
}

void DragButton::Press() {
    switch (FoodID) {
        case Lectuce: PutOnDish(Dishes(), kLettuce, &SoundManager::Sound_Salad); return;
        case Tomato: PutOnDish(Dishes(), kTomato, &SoundManager::Sound_Tomato); return;
        case Bacon: PutOnDish(Dishes(), kBacon, &SoundManager::Sound_Tomato); return;
        case Chesse: PutOnDish(Dishes(), kCheese, &SoundManager::Sound_Tomato); return Teach(4);
        case Bun1: PutOnDish(Dishes(), kBun, &SoundManager::Sound_Salad); return Teach(1);
        case Meat: Fry(); return Teach(2);
        case PanMeat: return TapPan();
        case FoodOder:
        case Coke: return;
    }
}

void DragButton::Dress(int place, const DishRule& rule) {
    Burger& burger = *FoodManage::instance->SpineBurger[place];
    burger.object.Show();
    burger.Become(rule.look, object.CanvasPosition());
    // A dish that is on no menu doesn't glint: tomato without lettuce has code 99 and stays dull.
    burger.Glint(rule.code > 0 && rule.code != kOnNoMenu);
}

void DragButton::Fry() {
    const auto pan = PutIntoPan(Pans(), GameSetting.TimeMeat, &SoundManager::Sound_Meat);
    // Without a pan there is no patty to show, and the tap changes nothing here.
    if (!pan) return;
    Patty& patty = *FoodManage::instance->Meat[*pan];
    patty.object.Show();
    patty.Fry(object.CanvasPosition());
    if (!TutorialController::isTutorial) Manage().Clock_Round[*pan]->Get<CookingClock>()->PopIn();
}

void DragButton::TapPan() {
    if (MeatCompletel) {
        // The pan is emptied only if a dish took the patty, which needs a bare bun (state 1).
        // Otherwise the patty stays in the pan, still done, for another tap.
        if (PutOnDish(Dishes(), kPatty, &SoundManager::Sound_TapFood)) {
            MeatCompletel = false;
            EmptyPan();
        }
        return Teach(7);
    }
    // Neither done nor burnt: the tap leaves it frying.
    if (!burn) return;
    ++SupportTracking.item_trash;
    ThrowAway();
    if (TutorialController::isTutorial) return Teach(12);
    BinBurntFood();
}

void DragButton::ClickItemBurn() {
    ThrowAway();
    BinBurntFood();
}

void DragButton::ThrowAway() {
    FoodManage& kitchen = *FoodManage::instance;
    kitchen.ThrowAway(kitchen.Meat[PanMeatID]->object);
    PlaySoundOf(&SoundManager::SoundRecycleBin);
    PlaySoundOf(&SoundManager::Sound_TapFood);
}

void DragButton::EmptyPan() {
    Pans()[PanMeatID] = 0;
    Manage().Clock_Round[PanMeatID]->Hide();
    // Only hidden, because Fry shows the same patty again.
    FoodManage::instance->Meat[PanMeatID]->object.Hide();
}

void DragButton::OnEnable() {
    if (FoodID == Coke) CokeUpgrade();
}

// The glasses that the player's machine has. Each is full before the first frame.
void DragButton::CokeUpgrade() {
    GameManage& level = Manage();
    const auto begin = [](const Ref<Object>& clock) { Start(*clock, GameSetting.TimeSoda); };
    if (GameSetting.CokeUp == 1) {
        level.Soda->Show();
        begin(level.ClockCoke);
    }
    if (GameSetting.CokeUp == 2) std::ranges::for_each(level.ClockCokeUp1, begin);
    if (GameSetting.CokeUp == 3) std::ranges::for_each(level.ClockCokeUp2, begin);
    // Shared by all glasses. Glass needs 2.1 seconds at speed 1, so pouring takes 7 seconds at
    // level 1 and 1.75 at level 3.
    TimeSpineGlass = GameSetting.CokeUp == 1 ? 0.3f : GameSetting.CokeUp == 2 ? 0.65f : 1.2f;
}

void DragButton::Refill(Object& glass) {
    // This sets the pace of the picture only; the glass becomes full through the clock that is
    // started below.
    glass["GlassSpine"].Get<Glass>()->Pour(GameConstan.fastCooking ? 2 * TimeSpineGlass : TimeSpineGlass);
    Object& machine = *glass.Parent();
    Tween::Scales(machine, {{{1.03f, 0.96f}, 0.08f}, {{0.98f, 1.02f}, 0.1f}, {{1, 1}, 0.1f}}, Clock::Game);
    Start(glass["Clock"], GameSetting.TimeSoda);
}
