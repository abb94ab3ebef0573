// The lollipop truck on the map, which shows how many lollipops the player has.
#pragma once

#include "core/support/NotBuilt.h"
#include "engine/stage/Component.h"

class CupcakeManage final : public Component {
public:
    static inline Ref<CupcakeManage> intance;

    void UpdateCupcake() { NotBuilt("CupcakeManage::UpdateCupcake"); }
};
