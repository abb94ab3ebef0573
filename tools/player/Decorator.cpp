#include "Decorator.h"

#include "core/wallet/GameConstan.h"
#include "decoration/ClickDecorate.h"
#include "decoration/CountTimeDecorate.h"
#include "decoration/DecorateManager.h"
#include "decoration/UIDecorateControl.h"

namespace {
constexpr int kSpares = 2;  // the purse must hold so many times the price

// None: 0.
int LookWanted(const DecorateData& data, Decorate_Type spot) {
    const auto prices = data.LoadPrices(spot);
    if (!prices || data.LookWithTimer(spot) != 0) return 0;
    for (int look = 1; look <= DecorateData::kLooks; ++look) {
        const DecoratePrice& price = (*prices)[look - 1];
        if (!data.GetValues(spot, look) && price.PriceGem == 0 && kSpares * price.PriceCoin <= GameConstan::GetCoin())
            return look;
    }
    return 0;
}
}  // namespace

bool WantsToDecorate(const Restaurant& restaurant) {
    const DecorateData& data = DecorateData::Of(restaurant);
    for (const Decorate_Type spot : data.Spots())
        if (LookWanted(data, spot) != 0) return true;
    return data.HasFinishedBuilding();
}

const Object& NextInDecorating(UIDecorateControl& display, bool buys) {
    for (const Ref<ClickDecorate>& spot : display.spots)
        if (spot->isWrapped) return *spot->iconTime->imgBox;
    if (display.boxIsReady->IsActive()) return *display.boxTopBar;
    const DecorateManager& shop = *display.popupDecorate;
    for (const Ref<ClickDecorate>& spot : display.spots) {
        const int look = buys ? LookWanted(display.data, spot->_type) : 0;
        if (look != 0) return shop.object.IsShown() ? *shop.cards[look].btnPay : *spot->button;
    }
    return *display.btnMap;
}
