/*
 * Announces the next scene to listeners while a scene is live; before that, chooseScene decides
 * and the requested number is ignored.
 */
#include "core/screen/GameSupportUI.h"

#include "core/rules/Restaurants.h"
#include "core/screen/SceneHandle.h"
#include "core/state/RunningGame.h"

void GameSupportUI::OnLoadNextScene(int sceneID) {
    if (SceneHandle::live) sceneIsLeft(sceneID);
    else if (chooseScene) chooseScene();
}

void GameSupportUI::OnLoadNextScene(int sceneID, const MapReturn& next) {
    comesFor = next;
    // Level 45 lies within 41 to 70, so it gives the MEXICAN row.
    if (next.fromUgrade) RunningGame::LookAt(RestaurantOfLevel(next.levelScroll));
    OnLoadNextScene(sceneID);
}
