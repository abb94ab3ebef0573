#include "map/RestaurantId.h"

#include "core/streets/Streets.h"
#include "map/Mapcontenner.h"
#include "map/UnlockRestaurant.h"

void RestaurantId::ClickButton() {
    if (Street::IsOpen(Restaurants.at(static_cast<std::size_t>(idRestaurant - 1))))
        Mapcontenner::intane->ScrollToRestaurant(idRestaurant);
    else UnlockRestaurant::ShowUnlockRes(idRestaurant);
}
