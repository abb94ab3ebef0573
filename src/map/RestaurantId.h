// Leads to a restaurant: to the street of an open one, or to the popup that opens a closed one.
#pragma once

#include "engine/stage/Component.h"

class RestaurantId final : public Component {
public:
    explicit RestaurantId(int restaurant) : idRestaurant(restaurant) {}

    void ClickButton();

private:
    const int idRestaurant;
};
