#include "map/RestaurantId.h"

#include "core/state/Streets.h"
#include "map/CanvasPopupMap.h"
#include "map/Mapcontenner.h"

void RestaurantId::ClickButton() {
    if (Street::IsOpen(Restaurants.at(static_cast<std::size_t>(idRestaurant - 1))))
        Mapcontenner::intane->ScrollToRestaurant(idRestaurant);
    else if (CanvasPopupMap::intance) CanvasPopupMap::intance->ShowUnlockRes(idRestaurant);
}
