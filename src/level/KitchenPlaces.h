// The kitchen as the level sees it: its pans, dishes, clocks and machines, and what lies in each place. The stations
// put themselves in here when the scene is built; what a state means is theirs to say.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/stage/Object.h"

struct KitchenPlaces {
    using Places = std::vector<Ref<Object>>;
    using States = std::map<std::string, int>;  // "Bugger0": 0 is nothing

    Places Round_Pan, ListDish_Bugger;  // in all kitchens; the booster's mark is the first child of each
    Places Square_Pan, ListDish_Hotdog, Fried;
    Places Clock_Round;
    Places AllClockCook;  // every clock of the kitchen

    Ref<Object> Coke1, Coke2, Coke3;  // the drink machine at its three levels, and the clocks of its glasses
    Ref<Object> Soda, ClockCoke;
    Places ClockCokeUp1, ClockCokeUp2;
    Ref<Object> RecycleBin;

    States SetState_Round_Pan;        // "Meat"
    States SetState_ListDish_Bugger;  // "Bugger"
    States SetState_Square_Pan;       // "Sausage"
    States SetState_ListDish_Hotdog;  // "Hotdog"
    States List_Fried;                // "Fried"
    States StateMachine;              // "Machine"
};
