/*
 * Switches between shelves and notes, depending on whether the purchase service is there, and
 * writes current prices on the cards; calling SetData again replaces waiting signs with prices
 * that have since become known.
 */
#include "store/IAPInfo.h"

#include "store/IAPControler.h"

void ShowPrice(Text& text, const StoreProduct& product) {
    const std::string price = IAPControler::PriceOf(product);
    text.Show(price.empty() ? "..." : price);
}

void IAPInfo::SetData() {
    const bool sells = IAPControler::IsReady();
    for (const Ref<Object>& shelf : shelves) shelf->Show(sells);
    for (const Ref<Object>& note : notes) note->Show(!sells);
    if (!sells) return;
    for (const Card& card : cards) ShowPrice(*card.txtPrice, StoreProduct::Of(card.kind, card.number));
}
