#include "core/state/SetData.h"

#include "core/rules/Restaurants.h"
#include "core/state/SettingsList.h"
#include "core/storage/Learnt.h"
#include "engine/store/Preferences.h"

void SetData::OnCreate() {
    // A player who has had the first lesson is offered the daily bonus on the map.
    if (!IsNew(RestaurantOf(GameSupport::BURGER).firstDay)) Preferences::SetInt("ShowDaily", 1);
}

void SetData::ResetGame() {
    Preferences::DeleteAll();
    SettingsList::saveContentPlist();
}
