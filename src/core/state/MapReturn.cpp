/*
 * Makes the map open at a level, with its screen up.
 */
#include "core/state/MapReturn.h"

#include "core/state/Pen.h"

void MapReturn::ToScreenOf(int level) {
    Pen<MapReturn>.levelScroll = level;
    Pen<MapReturn>.fromUgrade = true;
    Pen<RunningGame>.idRestaurant = RestaurantOfLevel(level).id;
}
