// The front desk of the running scene: whoever wants another scene, the store or a notice asks here, and needn't know
// where in the game the player is.
#pragma once

#include <string_view>

#include "core/rules/Reasons.h"
#include "engine/stage/Object.h"

// The map, the shop of upgrades and the kitchen each have one. While none is live nobody opens anything.
class SceneHandle : public Component {
public:
    static inline Ref<SceneHandle> live;

    Ref<Object> canvasParent;  // where popups go

    // A copy of that template, over the live scene. None: there is no such scene or template.
    static Object* Open(std::string_view popup);
    static Object* OpenOnline(std::string_view popup);  // or, without a network, the notice that says so

    virtual void OnLoadSceneAsync(int sceneID) = 0;  // behind the loading screen
    virtual void OnShowShop(IAP_TAB tab) = 0;
    virtual void OnShowNoInternet() = 0;
    virtual void OnShowConfirmIAP(bool /*isNotEnoughWhisks*/) {}  // asks whether to buy gems
    virtual void saveTimeAdsOnMap(int /*minutes*/) {}             // until the map's next free video

    void OnCreate() override {
        if (live) return object.Destroy();
        live = *this;
        if (!canvasParent) canvasParent = object;
    }
};
