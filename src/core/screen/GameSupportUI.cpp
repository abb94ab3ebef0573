#include "core/screen/GameSupportUI.h"

#include "core/rules/Restaurants.h"
#include "core/screen/SceneHandle.h"
#include "core/state/Pen.h"

void GameSupportUI::OnLoadNextScene(int sceneID) {
    if (SceneHandle::live) sceneIsLeft(sceneID);
    else if (chooseScene) chooseScene();
}

void GameSupportUI::OnLoadNextScene(int sceneID, const MapReturn& next) {
    comesFor = next;
    if (next.fromUgrade) Pen<RunningGame>.idRestaurant = RestaurantOfLevel(next.levelScroll).id;
    OnLoadNextScene(sceneID);
}
