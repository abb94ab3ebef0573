/*
 * Hides its object at the start once the tap has been stored, or once the open level reaches the
 * last restaurant's first level.
 */
#include "map/NewRestaurant.h"

#include "core/rules/Restaurants.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Object.h"
#include "engine/store/Preferences.h"

void NewRestaurant::OnStart() {
    if (Preferences::HasKey(keyNewRes) || GameConstan::GetLevelOpen() >= Restaurants.back().firstLevel) object.Hide();
}

void NewRestaurant::ClickButton() {
    Preferences::SetInt(keyNewRes, 1);
    object.Hide();
}
