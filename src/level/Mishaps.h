// What goes wrong in a shift is reported here: it is announced, and it breaks the evening's rule if there is one.
#pragma once

#include "core/state/LevelRun.h"
#include "engine/stage/Ref.h"

class Object;
class PlayerController;

struct Mishaps {
    static void FoodBurnt(Object& pan);                        // the pan is what must be tapped to be rid of it
    static void BurntFoodBinned(Object& pan, bool isPaidFor);  // isPaidFor: a second chance needs the pan back
    static void DishBinned();
    static void GuestLeftHungry(PlayerController& guest);
    static inline Ref<PlayerController> whoLeft;  // the last guest who left hungry

    static bool EndsTheEvening(LevelRun::TypeError what);  // unless the player pays for a second chance
    // A lesson that has excused a mishap while explaining it asks again.
    static void Judge(LevelRun::TypeError what);
};
