/*
 * Passes a tap on to the map with this button's restaurant.
 */
#include "map/RestaurantId.h"

#include "map/Mapcontenner.h"

void RestaurantId::ClickButton() { Mapcontenner::intane->Visit(RestaurantOf(idRestaurant)); }
