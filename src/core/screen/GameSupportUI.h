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
    // The same, and for what the player comes to the map: now, or after a shop on the way.
    static void OnLoadNextScene(int sceneID, const MapReturn& next);
    static inline Remembered<MapReturn> comesFor;

    static inline Announcement<int> sceneIsLeft;  // for the scene of that number
    static inline std::function<void()> chooseScene;
};
