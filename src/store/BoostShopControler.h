// The store's booster shelf.
#pragma once

#include <vector>

#include "store/ItemBoostShop.h"

class BoostShopControler final : public Component {
public:
    static inline Ref<BoostShopControler> instance;

    std::vector<Ref<ItemBoostShop>> listItemBoostShop;

    void OnInitDataItem() {
        for (const auto& item : listItemBoostShop) item->OnInitData();
    }
    void OnShowSales(KindBoost kind) {
        for (const auto& item : listItemBoostShop) item->imgSale->Show(item->kind_Boost == kind);
    }

    void OnEnable() override {
        instance = *this;
        OnInitDataItem();
    }
};
