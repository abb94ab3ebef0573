#include "core/state/SetData.h"

#include "core/rules/Restaurants.h"
#include "core/storage/SettingsList.h"
#include "engine/store/Preferences.h"

void SetData::OnCreate() {
    // Whoever knows how to cook is offered the daily bonus on the map.
    if (Preferences::HasKey(RestaurantOf(GameSupport::BURGER).firstDay)) Preferences::SetInt("ShowDaily", 1);
}

void SetData::ResetGame() {
    Preferences::DeleteAll();
    SettingsList::saveContentPlist();
}
