// Finds out which pans, plates or machine are too few: guests waited because all of them were in use. WaitedFor tells
// the shop of upgrades.
#pragma once

#include <map>

#include "engine/stage/Object.h"
#include "numbers/Menu.h"

class Kitchen;
struct PlaceRow;

class Bottleneck final : public Component {
public:
    explicit Bottleneck(Kitchen& kitchen) : kitchen_(kitchen) {}

    void OnStart() override;

private:
    void Look();
    bool HoldsUp(const PlaceRow& row, const Dish& dish) const;

    Kitchen& kitchen_;
    std::map<Foods, float> seconds_;  // by their upgrade
};
