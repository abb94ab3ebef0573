// The only way from one scene to another: behind the loading screen. While the game starts, the player's progress
// chooses the scene.
#pragma once

#include <functional>

#include "core/state/MapReturn.h"
#include "core/state/Remembered.h"
#include "engine/stage/Announcement.h"

struct GameSupportUI {
    static constexpr int kMapScene = 2;  // the kitchens' and shops' numbers: core/rules/Restaurants.h

    static void OnLoadNextScene(int sceneID);
    // Loads the scene, and notes what the player will come to the map for, now or after a visit to a shop.
    static void OnLoadNextScene(int sceneID, const MapReturn& next);
    static inline Remembered<MapReturn> comesFor;

    static inline Announcement<int> sceneIsLeft;  // the player leaves a scene; tells the number of the next one
    static inline std::function<void()> chooseScene;
};
