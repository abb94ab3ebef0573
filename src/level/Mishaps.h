// Whatever goes wrong in an evening is reported here. It is announced, and breaks the evening's rule if there is one.
#pragma once

#include "core/state/LevelRun.h"
#include "engine/stage/Ref.h"

class Object;
class PlayerController;

struct Mishaps {
    static void FoodBurnt(Object& pan);                        // pan: what the player must tap to be rid of the food
    static void BurntFoodBinned(Object& pan, bool isPaidFor);  // isPaidFor: a second chance needs the pan back
    static void DishBinned();
    static void GuestLeftHungry(PlayerController& guest);
    static inline Ref<PlayerController> whoLeft;  // the last guest who left hungry

    static bool EndsTheEvening(LevelRun::TypeError what);  // unless the player pays for a second chance
    // Ends the night, or breaks the evening's rule, if this mishap does that and no lesson excuses it. A lesson that
    // has excused a mishap calls this when it ends.
    static void Judge(LevelRun::TypeError what);
};
