// Leads to a restaurant: to its street if it is open, otherwise to the popup that opens it.
#pragma once

#include "engine/stage/Component.h"

class RestaurantId final : public Component {
public:
    explicit RestaurantId(int restaurant) : idRestaurant(restaurant) {}

    void ClickButton();

private:
    const int idRestaurant;
};
