// The ground for tests of the burger kitchen's stations: an evening with all trays open, on which nothing is forbidden.
#pragma once

#include "kitchens/burger/DragButton.h"
#include "kitchens/burger/DragOderFood.h"
#include "kitchens/burger/TimeCooking.h"
#include "tests/level/Evening.h"

class BurgerKitchen : public Evening {
protected:
    static constexpr int kEvening = 9;

    void Open(const std::function<void()>& change = {}) { Begin(kEvening, change); }

    static Object& Station(const std::string& name) { return (*Stage::Find("Canvas"))[name]; }
    static void Tap(const std::string& name) { Station(name).Get<DragButton>()->OnPress({}); }

    int& Dish(int place) { return level->SetState_ListDish_Bugger["Bugger" + std::to_string(place)]; }
    int& Pan(int place) { return level->SetState_Round_Pan["Meat" + std::to_string(place)]; }
    DragOderFood& Plate(int place) { return *level->ListDish_Bugger[place]->Get<DragOderFood>(); }
    DragButton& Meat(int place) { return *level->Round_Pan[place]->Get<DragButton>(); }
    Object& ClockOf(int place) { return *level->Clock_Round[place]; }
};
