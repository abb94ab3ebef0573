// The one way from scene to scene: behind the loading screen, wherever the player is. While the game starts, the
// player's progress chooses the scene instead.
#pragma once

#include <functional>

#include "core/state/MapReturn.h"
#include "core/state/Remembered.h"
#include "engine/stage/Announcement.h"

struct GameSupportUI {
    static constexpr int kMapScene = 2;  // the kitchens' and shops' numbers: core/rules/Restaurants.h

    static void OnLoadNextScene(int sceneID);
    // Loads the scene, and notes for what the player comes to the map: now, or after a shop on the way.
    static void OnLoadNextScene(int sceneID, const MapReturn& next);
    static inline Remembered<MapReturn> comesFor;

    static inline Announcement<int> sceneIsLeft;  // tells the number of the scene that the player leaves
    static inline std::function<void()> chooseScene;
};
