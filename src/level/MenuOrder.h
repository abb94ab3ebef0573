// What a customer wants, as pictures in the bubble, side by side. Each is ticked off once it has come, and the
// rest move together.
#pragma once

#include <span>
#include <string>
#include <vector>

#include "engine/stage/Object.h"
#include "level/DishLook.h"

class MenuOrder final : public Component {
public:
    std::vector<Ref<Object>> listFood;

    void Show(std::span<const DishLook> looks);

    Object* PlaceOf(int id) const;       // where a dish flies to; null: the bubble has no such place
    void ShowNext(int id, bool isNext);  // marks the dish if several guests want it, and this one gets it next
    void SetDone(int id);

private:
    void Tick(Object& dish);
    void CloseUp();
};
