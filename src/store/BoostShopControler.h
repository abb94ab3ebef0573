// The store's booster shelf.
#pragma once

#include <vector>

#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "store/ItemBoostShop.h"

class BoostShopControler final : public Component {
public:
    static inline Ref<BoostShopControler> instance;

    std::vector<Ref<ItemBoostShop>> listItemBoostShop;
    Ref<Object> btnBuy;     // sells hearts; players who own them for good see only their number
    Ref<Text> numberHeart;  // how many hearts the player has; stands in place of btnBuy

    void OnInitDataItem() {
        for (const auto& item : listItemBoostShop) item->OnInitData();
    }

    void OnCreate() override {
        Purse::isShown.Listen(*this, [this] { ShowHearts(); });
    }
    void OnEnable() override {
        instance = *this;
        btnBuy->Show(ItemBoostShop::SellsHearts());
        numberHeart->object.Parent()->Show(!ItemBoostShop::SellsHearts());
        ShowHearts();
        OnInitDataItem();
    }

private:
    // Shows the hearts anew, as one may come back while the player looks at the shelf.
    void ShowHearts() {
        numberHeart->Show(GameConstan::GetHeart());
        for (const auto& item : listItemBoostShop)
            if (item->ware == ItemBoostShop::Hearts) item->OnInitData();
    }
};
