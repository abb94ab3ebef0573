// What the map, the shop of upgrades and the kitchen open in the same way.
#pragma once

#include "core/screen/SceneHandle.h"
#include "engine/stage/Announcement.h"

class UISceneHandle : public SceneHandle {
public:
    // For the store, with the place where its popups go.
    static inline Announcement<Object&, IAP_TAB> shopIsWanted;
    static inline Announcement<Object&, bool> purseIsTooLight;  // true: in gems

    void OnLoadSceneAsync(int sceneID) override;
    void OnShowShop(IAP_TAB tab) override;
    void OnShowConfirmIAP(bool isNotEnoughWhisks) override;
    void OnShowNoInternet() override;
};
