// The lollipop truck on the map, which shows how many lollipops the player has.
#pragma once

#include "core/support/NotBuilt.h"
#include "core/wallet/WalletNews.h"
#include "engine/stage/Component.h"

class CupcakeManage final : public Component {
public:
    static inline Ref<CupcakeManage> intance;

    void UpdateCupcake() { NotBuilt("CupcakeManage::UpdateCupcake"); }

    void OnCreate() override {
        intance = *this;
        WalletNews.chestClaimed.Listen(*this, [this] { UpdateCupcake(); });
    }
};
