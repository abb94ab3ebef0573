#include "core/state/SetData.h"

#include "core/state/GameSetting.h"
#include "core/state/KitchenItems.h"
#include "core/storage/DataSyncUtils.h"
#include "core/storage/SettingsList.h"
#include "engine/store/Preferences.h"

void SetData::OnCreate() {
    InitValue();
    // Whoever knows how to cook is offered the daily bonus on the map.
    if (Preferences::HasKey(RestaurantOf(GameSupport::BURGER).firstDay)) DataSyncUtils::SetInt("ShowDaily", 1);
}

void SetData::InitValue() {
    for (const Restaurant& restaurant : Restaurants) {
        for (const KitchenItem& item : KitchenItems(restaurant)) {
            if (item.level) *item.level = item.InPlay();
            if (!item.timeKey.empty()) item.SetTime(Preferences::GetInt(item.timeKey, restaurant.cookingTime));
        }
    }
    // The other restaurants' pans and dishes were counted when their level was chosen.
    const Restaurant& burger = RestaurantOf(GameSupport::BURGER);
    if (GameSetting.Num_Levels <= burger.lastLevel) CountPansAndDishes(burger);
}

void SetData::ResetGame() {
    Preferences::DeleteAll();
    SettingsList::saveContentPlist();
    InitValue();
}
