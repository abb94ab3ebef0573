/*
 * Copies a popup's template for the map, and opens nothing if the template isn't found.
 */
#include "map/CanvasPopupMap.h"

#include "engine/stage/Template.h"
#include "map/UnlockRestaurant.h"

void CanvasPopupMap::ShowUnlockRes(int restaurant) {
    const Template* drawn = Template::Find("Prefab/Map/UnlockRestaurant");
    if (!drawn) return;
    Object& popup = drawn->CopyHidden(object);
    // Numbers count from 1, so restaurant 1 is entry 0. The popup gets it while still hidden.
    popup.Get<UnlockRestaurant>()->restaurant = &Restaurants.at(static_cast<std::size_t>(restaurant - 1));
    popup.Show();
}

void CanvasPopupMap::Open(std::string_view popup) {
    if (const Template* drawn = Template::Find(popup)) drawn->Copy(object);
}
