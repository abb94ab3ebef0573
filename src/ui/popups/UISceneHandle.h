// What the map, the shop of upgrades and the kitchen open in the same way.
#pragma once

#include "core/screen/SceneHandle.h"

class UISceneHandle : public SceneHandle {
public:
    void OnLoadSceneAsync(int sceneID) override;
    void OnShowShop(IAP_TAB tab) override;
    void OnShowNoInternet() override;
};
