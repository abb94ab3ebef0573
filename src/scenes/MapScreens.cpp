#include "scenes/MapScreens.h"

#include "core/GameSetting.h"
#include "core/GameSupportUI.h"
#include "level/DataManager.h"
#include "map/CanvasPopupMap.h"
#include "map/MapController.h"
#include "ui/popups/UISceneHandle.h"

namespace {
class MapHandle final : public UISceneHandle {
public:
    void OnStart() override { DataManager::OnUnlockBackKey(); }
};

// Until there is a level screen the level begins at once.
class Straight final : public Component {
public:
    void OnEnable() override { GameSupportUI::OnLoadNextScene(RestaurantOfLevel(GameSetting.Num_Levels).KitchenScene()); }
};
}  // namespace

void MapScreens(Object& canvas) {
    canvas.Add<MapHandle>();
    canvas.Add<CanvasPopupMap>();
    Object& screen = canvas.AddChild("LevelScreen");
    screen.Hide();
    screen.Add<Straight>();
    MapController::instance->levelScreen = screen;
}
void RegisterMapScreens() {}
