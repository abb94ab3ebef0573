/*
 * Turns the drawn burger restaurant into one that can be played, by giving behaviour to objects
 * found by name on the canvas. Shift supplies the level and the canvas gets its kitchen; the
 * helpers then fill both with references to trays, pans, plates, glasses and clocks. Pans and
 * plates are entered in several lists during one pass, so that the same index means the same
 * object in the lists filled together. Optional trays, pans, plates and clocks start hidden.
 */
#include "scenes/KitchenBurger.h"

#include "engine/stage/Object.h"
#include "kitchens/burger/DragButton.h"
#include "kitchens/burger/DragOderFood.h"
#include "kitchens/burger/FoodManage.h"
#include "kitchens/burger/Glass.h"
#include "kitchens/burger/ShowOrderBurger.h"
#include "kitchens/burger/TimeCooking.h"
#include "kitchens/common/NotFireAnimation.h"
#include "level/GameManage.h"
#include "scenes/LevelScreens.h"
#include "scenes/Shift.h"

namespace {
struct Tray {
    const char* name;
    DragButton::Function food;
    // A pointer to a member of FoodManage, so that one loop can fill a different field for each
    // row of the table.
    Ref<Image> FoodManage::*picture;
    Ref<Object> FoodManage::*optional;  // opened by the evening's menu
};
// Bun and meat have no optional member, so Trays leaves them in sight. The lettuce row, by
// contrast, puts its picture in imgLettuce and its button in Lettuce, and the button is hidden.
constexpr Tray kTrays[] = {
    {"BtnBun", DragButton::Bun1, &FoodManage::imgBun, nullptr},
    {"BtnMeat", DragButton::Meat, &FoodManage::imgMeat, nullptr},
    {"BtnCheese", DragButton::Chesse, &FoodManage::imgCheese, &FoodManage::Chesse},
    {"BtnLettuce", DragButton::Lectuce, &FoodManage::imgLettuce, &FoodManage::Lettuce},
    {"BtnBacon", DragButton::Bacon, &FoodManage::imgBacon, &FoodManage::Bacon},
    {"BtnTomato", DragButton::Tomato, &FoodManage::imgTomato, &FoodManage::Tomato},
};

void Trays(Object& canvas, FoodManage& kitchen) {
    for (const Tray& tray : kTrays) {
        Object& button = canvas[tray.name];
        button.Add<DragButton>(tray.food);
        kitchen.*tray.picture = button.Get<Image>();
        if (!tray.optional) continue;
        kitchen.*tray.optional = button;
        button.Hide();
    }
}

// Enters the clock in the level's common list and also returns it, because the callers keep it a
// second time under its own kind: Clock_Round for pans, the ClockCoke members for glasses.
Object& Clock(Object& place, TimeCooking::FoodOption food, GameManage& level) {
    Object& clock = place["Clock"];
    clock.Hide();
    clock.Add<TimeCooking>(food);
    level.AllClockCook.emplace_back(clock);
    return clock;
}

void Stove(Object& canvas, FoodManage& kitchen, GameManage& level) {
    for (const auto& [i, pan] : canvas.Numbered("Pan")) {
        Object& place = pan;
        place.Hide();
        kitchen.imgPans.emplace_back(place.Get<Image>());
        // The pan takes its number along, which is meant to agree with its place in the lists
        // filled here. An entry skipped for one pan would shift those of the pans after it.
        place.Add<DragButton>(DragButton::PanMeat, i);
        place["NoBurn"].Add<NotFireAnimation>();
        kitchen.Meat.emplace_back(place["MeatSpine"].Add<Patty>());
        level.Round_Pan.emplace_back(place);
        level.Clock_Round.emplace_back(Clock(place, TimeCooking::Meat, level));
    }
}

void Plates(Object& canvas, FoodManage& kitchen, GameManage& level) {
    for (const auto& [i, dish] : canvas.Numbered("Dish")) {
        Object& plate = dish;
        plate.Hide();
        kitchen.imgDishes.emplace_back(plate.Get<Image>());
        // On a plate, PanMeatID holds the plate's own number, despite its name.
        plate.Add<DragOderFood>(DragOderFood::BurgerOrder).PanMeatID = i;
        kitchen.SpineBurger.emplace_back(plate["BurgerSpine"].Add<Burger>());
        level.ListDish_Bugger.emplace_back(plate);
    }
}

// The machine at its three levels, with one to three glasses.
void DrinkMachine(Object& machine, GameManage& level) {
    machine.Add<DragButton>(DragButton::Coke);
    // Prepares the glasses of one machine size and returns their clocks in the order of the
    // glasses.
    const auto glasses = [&level](Object& size) {
        KitchenPlaces::Places clocks;
        for (const auto& [i, place] : size.Numbered("Glass")) {
            Object& glass = place;
            glass.Add<DragOderFood>(DragOderFood::Coke);
            glass["GlassSpine"].Add<Glass>();
            clocks.emplace_back(Clock(glass, TimeCooking::Coke, level));
        }
        return clocks;
    };
    level.Coke1 = machine["Level1"];
    level.Coke2 = machine["Level2"];
    level.Coke3 = machine["Level3"];
    level.Soda = machine["Level1/Glass0"];
    // front() needs at least one glass under Level1. ClockCoke holds a single clock, whereas the
    // two upgrades keep the whole list.
    level.ClockCoke = glasses(*level.Coke1).front();
    level.ClockCokeUp1 = glasses(*level.Coke2);
    level.ClockCokeUp2 = glasses(*level.Coke3);
}
}  // namespace

void KitchenBurger(Object& canvas) {
    GameManage& level = Shift(canvas);
    auto& kitchen = canvas.Add<FoodManage>();
    canvas.Add<ShowOrderBurger>();
    Trays(canvas, kitchen);
    Stove(canvas, kitchen, level);
    Plates(canvas, kitchen, level);
    DrinkMachine(canvas["Machine"], level);
    kitchen.Trash = canvas["Bin"].Add<Figure>();
    level.RecycleBin = canvas["Bin"];
    LevelScreens(canvas, level);
}
