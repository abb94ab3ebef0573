// The buttons of the days when the map was one long road. No scene binds any of them.
#pragma once

#include <array>
#include <vector>

#include "engine/stage/Object.h"

// Shortcuts into the shops of upgrades.
struct OldUpgradeEntries {
    static void UpgradeSceneRest(int number);  // 1 to 7
    static void UpgradeSceneRestMexican();
    static void ScreenUpgrade();   // of the chosen level's restaurant
    static void ScreenUpgrade1();  // of the second restaurant
};

// A button for each restaurant's night shift.
class OldNights final : public Component {
public:
    std::vector<Ref<Object>> listBtnEndless;

    void GetLevelOpenEndless();  // those that are open appear
};

// The restaurants along the road, and the strip of icons that scrolls to them.
class OldStrip final : public Component {
public:
    std::array<Ref<Object>, 8> iconRestaurant, congtruongRes;  // from the second on: its house, or a building site
    Ref<Object> GridMap;
    Ref<Object> btnNewRes;  // the badge of the newest restaurant
    Ref<Object> bgBlue;     // covers the map on the way there

    void CheckShowIconRes();
    void clickIcon(int icon);
    void ClickButtonNewRes();

private:
    void MoveXGrid(float x);
};
