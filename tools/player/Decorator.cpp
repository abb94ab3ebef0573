/*
 * Chooses what a player buys among the looks of a restaurant, and which button leads there.
 * LookWanted weighs the purse against the price of the next kitchen upgrade; both the question
 * whether to decorate at all and the choice of the next tap rest on it, so the two agree.
 * NextInDecorating keeps no state: it reads the display anew at each call and names a single tap,
 * so a purchase takes several calls.
 */
#include "Decorator.h"

#include <algorithm>
#include <optional>

#include "Shopping.h"
#include "Thrift.h"
#include "decoration/BuyTimeDecorate.h"
#include "decoration/ClickDecorate.h"
#include "decoration/CountTimeDecorate.h"
#include "decoration/DecorateManager.h"
#include "decoration/UIDecorateControl.h"
#include "ui/localisation/LocalizationText.h"

namespace {
bool IsAffordable(const DecoratePrice& price) { return IsPayable(price.PriceCoin, price.PriceGem); }
bool IsForCoins(const DecoratePrice& price) { return price.PriceGem == 0; }

// The first look that the player would buy. The kitchen comes first, unless a look costs no more than a quarter of what
// is being saved for.
std::optional<LookForSale> LookWanted(const DecorateData& data, bool isEager) {
    // While 1000 coins are being saved for, a look may cost up to 250. With nothing to save for,
    // or for the eager, being affordable is enough. Gems aren't weighed against the savings.
    const int savedFor = isEager ? 0 : PriceOfNext(*data.restaurant);
    for (const LookForSale& one : data.ForSale())
        if (IsAffordable(one.price) && (savedFor == 0 || 4 * one.price.PriceCoin <= savedFor)) return one;
    return {};
}
}  // namespace

bool CanAffordDecoration(const Restaurant& restaurant) {
    return std::ranges::any_of(DecorateData::Of(restaurant).ForSale(), IsAffordable, &LookForSale::price);
}

bool SellsLooks(const Restaurant& restaurant) {
    return std::ranges::any_of(DecorateData::Of(restaurant).ForSale(), IsForCoins, &LookForSale::price);
}

bool HasAllForCoins(const Restaurant& restaurant) {
    const DecorateData& data = DecorateData::Of(restaurant);
    return std::ranges::none_of(data.Spots(), [&data](Decorate_Type spot) {
        const auto prices = data.LoadPrices(spot);
        // Looks count from 1, their prices from 0. A spot without prices skips the loop and so
        // doesn't stand in the way.
        for (int look = 1; prices && look <= DecorateData::kLooks; ++look)
            if (IsForCoins((*prices)[look - 1]) && !data.GetValues(spot, look)) return true;
        return false;
    });
}

bool WantsToDecorate(const Restaurant& restaurant, bool isEager) {
    const DecorateData& data = DecorateData::Of(restaurant);
    return LookWanted(data, isEager) || data.HasFinishedBuilding();
}

const Object* WaitToSkip(const UIDecorateControl& display) {
    for (const Ref<ClickDecorate>& spot : display.spots) {
        if (spot->lookInWork == 0) continue;
        const auto prices = display.data.LoadPrices(spot->_type);
        // A spot whose wait is too dear is passed over, as a later one may cost less.
        if (!prices || !HasGemsToSpare((*prices)[spot->lookInWork - 1].PriceTime)) continue;
        const BuyTimeDecorate& offer = *display.popupBuyTime;
        // Two taps in two calls: the spot opens the offer, then its button accepts it.
        return offer.object.IsShown() ? offer.btnSkip.Get() : spot->button.Get();
    }
    return nullptr;
}

const Object& NextInDecorating(const UIDecorateControl& display, bool buys, bool isEager) {
    // Finished work is unwrapped before anything is bought or the screen is left.
    for (const Ref<ClickDecorate>& spot : display.spots)
        if (spot->isWrapped) return *spot->iconTime->imgBox;
    if (display.boxIsReady->IsActive()) return *display.boxTopBar;
    const DecorateManager& shop = *display.popupDecorate;
    if (const auto wanted = buys ? LookWanted(display.data, isEager) : std::nullopt) {
        if (!shop.object.IsShown()) return *display.SpotOf(wanted->spot)->button;
        const DecorateManager::Card& card = shop.cards[wanted->look];
        const DecoratePrice& price = wanted->price;
        const bool isFree = price.PriceCoin == 0 && price.PriceGem == 0;
        // The open shop may belong to another spot. It is recognised by the price on the wanted
        // card; if that differs, the shop is closed, and the next call finds it shut and taps the
        // right spot.
        const bool isItsShop = card.txtPriceCoin->Shown() ==
                               (isFree ? LocalizationText::GetText("free") : std::to_string(price.PriceCoin));
        return isItsShop ? *card.btnPay : shop.object["panelObject/btnClose"];
    }
    // Reached when no look is wanted, or none may be bought.
    return buys && NextPurchase(*display.data.restaurant) ? *display.btnUpgrade : *display.btnMap;
}
