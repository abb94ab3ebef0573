#include "core/state/SetData.h"

#include "core/rules/Restaurants.h"
#include "core/state/SettingsList.h"
#include "core/storage/Learnt.h"
#include "engine/store/Preferences.h"

void SetData::OnCreate() {
    if (!IsNew(RestaurantOf(GameSupport::BURGER).firstDay)) opensCalendar = true;
}

void SetData::ResetGame() {
    Preferences::DeleteAll();
    PlayersMemory::Forget();
    SettingsList::saveContentPlist();
}
