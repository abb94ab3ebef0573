#include "core/screen/GameSupportUI.h"

#include "core/rules/Restaurants.h"
#include "core/screen/SceneHandle.h"
#include "core/state/Pen.h"

void GameSupportUI::OnLoadNextScene(int sceneID) {
    if (SceneHandle::live) sceneIsLeft(sceneID);
    else if (chooseScene) chooseScene();
}

void GameSupportUI::OnLoadNextScene(int sceneID, const MapReturn& comesFor) {
    Pen<MapReturn> = comesFor;
    if (comesFor.fromUgrade) Pen<RunningGame>.idRestaurant = RestaurantOfLevel(comesFor.levelScroll).id;
    OnLoadNextScene(sceneID);
}
