// The store's booster shelf.
#pragma once

#include <vector>

#include "engine/store/Preferences.h"
#include "store/ItemBoostShop.h"

class BoostShopControler final : public Component {
public:
    static inline Ref<BoostShopControler> instance;

    std::vector<Ref<ItemBoostShop>> listItemBoostShop;
    Ref<Object> btnBuy;  // of the hearts: who owns them for good sees only their number

    void OnInitDataItem() {
        for (const auto& item : listItemBoostShop) item->OnInitData();
    }
    void OnShowSales(KindBoost kind) {
        for (const auto& item : listItemBoostShop) item->imgSale->Show(item->kind_Boost == kind);
    }

    void OnEnable() override {
        instance = *this;
        btnBuy->Show(Preferences::GetInt("is_buy_life") != 1);
        OnInitDataItem();
    }
};
