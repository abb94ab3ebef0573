#include "map/CanvasPopupMap.h"

#include "core/state/GameSetting.h"
#include "engine/stage/Template.h"

void CanvasPopupMap::ShowUnlockRes(int restaurant) {
    GameSetting.idRestaurant = restaurant;
    Open("Prefab/Map/UnlockRestaurant");
}

void CanvasPopupMap::Open(std::string_view popup) {
    if (const Template* drawn = Template::Find(popup)) drawn->Copy(object);
}
