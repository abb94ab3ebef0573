/*
 * Shows a ware's present and next rank on two cards and sells the step. Open remembers the tile
 * and fills the cards; the button leads through Upgrade to Sell, which asks the player about a
 * short or dear price before Buy takes payment and raises the rank. A tile can also enter at Sell
 * directly. The second popup, for a locked ware, sells nothing.
 */
#include "upgrades/SetInfoProduct.h"

#include "ads/QuenorAnalyticsManager.h"
#include "core/wallet/Purse.h"
#include "store/AskIfDear.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/PriceTag.h"
#include "upgrades/UpgradeManage.h"

namespace {
void Write(Object& text, std::string_view words) { text.GetOrAdd<Text>().Show(words); }
}  // namespace

SetInfoProduct::SetInfoProduct() {
    Tie(*btnUprgade, [this] { Upgrade(); });
    Tie(object["panelObject/btnClose"], [this] { Close(); });
}

// The tile must hold an offer: it is read without a check. A popup already shown keeps its ware.
void SetInfoProduct::Open(DragProductUpgrade& tile) {
    if (object.IsShown()) return;
    instance = *this;
    dragProduct = tile;
    nameItem->Show(tile.NameItem());
    FillCard(*cards[0], tile.ware.Rank(), tile.offer->dbCurrent);
    FillCard(*cards[1], tile.ware.Rank() + 1, tile.offer->dbLevelUp);
    object.Show();
    UpgradeManage::popupOpened();
    ShowPrice();
}

void SetInfoProduct::FillCard(Object& card, int rank, int value) const {
    dragProduct->portray(card["Picture"], rank);
    for (const auto& [i, star] : card.Numbered("Star"))
        star.get().Get<Image>()->Show(i < rank ? "parts/star" : "parts/star-empty");

    dragProduct->ShowValues(card["Values"], rank, value);
}

void SetInfoProduct::ShowPrice() const {
    const Offer& offer = *dragProduct->offer;
    Object& button = *btnUprgade;
    button["txtFree"].Show(offer.IsFree());
    button["buyCoin"].Show(!offer.IsFree() && offer.priceGem == 0);
    button["buyGem"].Show(offer.priceGem > 0);
    for (const char* coins : {"buyCoin/txtCoins", "buyGem/txtCoins"}) Write(button[coins], std::to_string(offer.price));
    Write(button["buyGem/txtGems"], std::to_string(offer.priceGem));
    PriceTag::Put(*button["buyCoin/txtCoins"].Get<Text>(), offer.priceGem, offer.price);
}

void SetInfoProduct::Upgrade() {
    if (IsClosing() || !object.IsShown()) return;
    Close();
    Sell(*dragProduct);
}

void SetInfoProduct::Sell(DragProductUpgrade& tile) {
    instance = *this;
    dragProduct = tile;
    const Offer& offer = *tile.offer;
    if (offer.IsFree()) return Buy({});
    // The offer is copied into the callback, which reads the purse when it is called, not now.
    AskIfShortOrDear(
        *uiPopupNotEnough, offer.price, [offer] { return offer.FromPurse(); }, dragProduct->NameItem(),
        [this](const Payment& payment) {
            // The answer can come later, when the tile may have lost its offer.
            if (dragProduct->offer) Buy(payment);
        });
}

void SetInfoProduct::Buy(const Payment& payment) {
    const Ware& ware = dragProduct->ware;
    const Price price{.coin = payment.coins, .whisk = payment.gems};
    // A refused payment ends here, before the rank or the tiles change.
    if (!dragProduct->offer->IsFree() && !Purse::Pay(price, {Why::Upgrade, dragProduct->NameItem()})) return;
    // Raised before ShowBought, which has the tile read its next offer from the new rank.
    ware.Raise(*dragProduct->offer);
    QuenorAnalyticsManager::Upgrade_made(ware.restaurant.shop);
    object.GetAbove<UpgradeManage>()->ShowBought(*dragProduct);
}

PopupInfoUpgrade::PopupInfoUpgrade() {
    for (const char* button : {"btnOK", "btnClose"}) Tie(object["panelObject"][button], [this] { Close(); });
}

void PopupInfoUpgrade::Open(const DragProductUpgrade& tile) {
    txtTitle->Show(tile.NameItem());
    // An offer unlocked at level 12 names level 11, the last one before it.
    txtLevel->Show(LocalizationText::Format("upgrade-locked", tile.offer->levelUnlock - 1));
    tile.portray(*picture, tile.ware.Rank() + 1);
    object.Show();
}
