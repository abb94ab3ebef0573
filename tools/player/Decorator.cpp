#include "Decorator.h"

#include <algorithm>
#include <functional>

#include "Purse.h"
#include "Thrift.h"
#include "decoration/BuyTimeDecorate.h"
#include "decoration/ClickDecorate.h"
#include "decoration/CountTimeDecorate.h"
#include "decoration/DecorateManager.h"
#include "decoration/UIDecorateControl.h"

namespace {
// What is for sale on a spot, and what the player thinks of its price. None: 0.
int LookThat(const DecorateData& data, Decorate_Type spot, const std::function<bool(const DecoratePrice&)>& suits) {
    const auto prices = data.LoadPrices(spot);
    if (!prices || data.LookWithTimer(spot) != 0) return 0;
    for (int look = 1; look <= DecorateData::kLooks; ++look)
        if (!data.GetValues(spot, look) && suits((*prices)[look - 1])) return look;
    return 0;
}

bool IsAffordable(const DecoratePrice& price) { return IsPayable(price.PriceCoin, price.PriceGem); }

// The kitchen comes first, unless a look costs a quarter of what is being saved for.
int LookWanted(const DecorateData& data, Decorate_Type spot, bool isEager) {
    const int savedFor = isEager ? 0 : CheapestUpgrade(*data.restaurant);
    return LookThat(data, spot, [savedFor](const DecoratePrice& price) {
        return IsAffordable(price) && (savedFor == 0 || 4 * price.PriceCoin <= savedFor);
    });
}

bool SellsLookThat(const Restaurant& restaurant, const std::function<bool(const DecoratePrice&)>& suits) {
    const DecorateData& data = DecorateData::Of(restaurant);
    return std::ranges::any_of(data.Spots(), [&](Decorate_Type spot) { return LookThat(data, spot, suits) != 0; });
}
}  // namespace

bool CanAffordDecoration(const Restaurant& restaurant) { return SellsLookThat(restaurant, IsAffordable); }

bool SellsLooks(const Restaurant& restaurant) {
    return SellsLookThat(restaurant, [](const DecoratePrice&) { return true; });
}

bool IsFullyDecorated(const Restaurant& restaurant) { return DecorateData::Of(restaurant).IsFull(); }

bool WantsToDecorate(const Restaurant& restaurant, bool isEager) {
    const DecorateData& data = DecorateData::Of(restaurant);
    for (const Decorate_Type spot : data.Spots())
        if (LookWanted(data, spot, isEager) != 0) return true;
    return data.HasFinishedBuilding();
}

const Object* WaitToSkip(const UIDecorateControl& display) {
    for (const Ref<ClickDecorate>& spot : display.spots) {
        if (spot->lookInWork == 0) continue;
        const auto prices = display.data.LoadPrices(spot->_type);
        if (!prices || !HasGemsToSpare((*prices)[spot->lookInWork - 1].PriceTime)) continue;
        const BuyTimeDecorate& offer = *display.popupBuyTime;
        return offer.object.IsShown() ? offer.btnSkip.Get() : spot->button.Get();
    }
    return nullptr;
}

const Object& NextInDecorating(const UIDecorateControl& display, bool buys, bool isEager) {
    for (const Ref<ClickDecorate>& spot : display.spots)
        if (spot->isWrapped) return *spot->iconTime->imgBox;
    if (display.boxIsReady->IsActive()) return *display.boxTopBar;
    const DecorateManager& shop = *display.popupDecorate;
    for (const Ref<ClickDecorate>& spot : display.spots) {
        const int look = buys ? LookWanted(display.data, spot->_type, isEager) : 0;
        if (look != 0) return shop.object.IsShown() ? *shop.cards[look].btnPay : *spot->button;
    }
    return buys && NextPurchase(*display.data.restaurant) ? *display.btnUpgrade : *display.btnMap;
}
