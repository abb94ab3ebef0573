// A tile that sells one more item in the shop of upgrades: something that the kitchen has, and the shop doesn't offer
// by itself. It stands where its object stands.
#pragma once

#include "upgrades/DragProductUpgrade.h"

class DragUpgradeControl final : public Component {
public:
    static inline Ref<DragUpgradeControl> instance;  // the first one of the shop

    DragUpgradeControl(const Restaurant& restaurant, const KitchenItem& item) : ware_{restaurant, item} {}

    Ref<DragProductUpgrade> tile;

    void OnCreate() override;

private:
    const Ware ware_;
};
