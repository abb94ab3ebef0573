// Opens the popups of the map.
#pragma once

#include "core/NotBuilt.h"
#include "engine/Object.h"
#include "engine/Template.h"

class CanvasPopupMap final : public Component {
public:
    static inline Ref<CanvasPopupMap> intance;

    void ShowComplete15level() { NotBuilt("CanvasPopupMap::ShowComplete15level"); }
    void ShowPopupCommingSoon() { NotBuilt("CanvasPopupMap::ShowPopupCommingSoon"); }
    void ShowUnlockRes() { Template::Find("Prefab/Map/UnlockRestaurant")->Copy(object); }

    void OnCreate() override { intance = *this; }
};
