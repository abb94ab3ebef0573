/*
 * Runs the popup in which the looks of one spot are bought or put in place. Open keeps the spot
 * and its prices, and everything after it reads those two, so nothing else may be called before
 * it. A purchase goes from ClickBuyItem through the question about the price to BuySuccess, which
 * pays and then lets Complete store the look, start its timer and close the popup. Choosing an
 * owned look only changes which one is in use and leaves the popup open.
 */
#include "decoration/DecorateManager.h"

#include <algorithm>
#include <cmath>

#include "ads/QuenorAnalyticsManager.h"
#include "core/sound/SoundManager.h"
#include "core/support/NameOf.h"
#include "core/wallet/Payment.h"
#include "core/wallet/Purse.h"
#include "decoration/ClickDecorate.h"
#include "decoration/DecorateBonus.h"
#include "decoration/DecorateNews.h"
#include "decoration/DiningRoom.h"
#include "decoration/InforDecorate.h"
#include "events/goals/AchievementControl.h"
#include "store/AskIfDear.h"
#include "store/UIPopupNotEnough.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/ShortTime.h"
#include "ui/popups/PriceTag.h"

namespace {
bool IsThereAtOnce(const DecoratePrice& price) { return price.TimeWait == 0; }
}  // namespace

DecorateManager::DecorateManager() {
    Tie(object["panelObject/btnClose"], [this] { Close(); });
}

DecorateManager::Card::Card(Object& drawn)
    : tile(Drawn(drawn["Tile"])),
      imgItem(Drawn(drawn["Stand/imgItem"])),
      nothing(drawn["Nothing"]),
      btnPay(drawn["btnPay"]),
      groupCoin(drawn["btnPay/groupCoin"]),
      groupGem(drawn["btnPay/groupGem"]),
      time(drawn["Time"]),
      atOnce(drawn["txtAtOnce"]),
      txtPriceCoin(Words(drawn["btnPay/groupCoin/txtPriceCoin"])),
      txtPriceGem(Words(drawn["btnPay/groupGem/txtPriceGem"])),
      txtTime(Words(drawn["Time/txtTime"])),
      btnChoose(drawn["btnChoose"]),
      check(drawn["check"]) {}

void DecorateManager::Open(ClickDecorate& spot, const DecorateData::Prices& prices) {
    // A second call while the popup is up is ignored, so the spot and the prices can't change
    // under a purchase.
    if (object.IsShown()) return;
    spot_ = spot;
    prices_ = prices;
    object.Show();
    CreatListItem();
    // Also cancels a way back that is still pending from an earlier visit, so the view doesn't
    // leave while the popup is open.
    spot.Room().ComeCloser(spot.object);
}

// The view doesn't always go back at once: StepBack first waits until the guests have finished
// admiring, if they are.
void DecorateManager::WhenClosing() { spot_->Room().StepBack(); }

// Look 0 belongs to every player. This also keeps it away from the code that reads prices_[look -
// 1].
bool DecorateManager::IsOwned(int look) const { return look == 0 || spot_->data.GetValues(spot_->_type, look); }

void DecorateManager::CreatListItem() {
    for (int look = 0; look <= DecorateData::kLooks; ++look) {
        // The cards must be filled before Open, four of them: card 0 is the spot as it was, and
        // cards 1 to 3 are the looks. Prices exist for the looks alone, so look 1 has its price at
        // index 0.
        const Card& card = cards[look];
        const std::string picture = spot_->data.PictureOf(spot_->_type, look);
        card.imgItem->object.Show(!picture.empty());
        card.nothing->Show(picture.empty());
        if (!picture.empty()) card.imgItem->ShowNative(picture);
        if (look > 0) ShowPrice(card, prices_[look - 1]);
    }
    ShowChosen(spot_->data.GetImageUse(spot_->_type));
    ShowBonus();
}

// The second look of a spot brings no more than the first one: a bonus that the spot has brought already wears a tick.
void DecorateManager::ShowBonus() const {
    const DecorateBonus bonus = DecorateBonus::LoadPercentItem(spot_->data, spot_->_type);
    const int built = DecorateBonus::LooksBuilt(spot_->data, spot_->_type);
    const auto show = [](Object& bar, int percent, bool hasIt) {
        bar.Get<InforDecorate>()->Show(percent);
        bar["imgHas"].Show(hasIt);
    };
    show(barCoin, bonus.PercentCoinItem, built > 0);
    show(barGem, bonus.PercentWisk, built > 0);
    // Shows what the full set brings altogether, the same sum that CheckPercentCoinGemAll adds: 2
    // percent for the item and 5 for the set show as 7.
    show(barAll, bonus.PercentCoinItem + bonus.PercentCoinAll, built == DecorateData::kLooks);
    // These marks tell how many looks are built, not which ones: with looks 1 and 3 built, Built0
    // and Built1 are shown.
    for (int look = 0; look < DecorateData::kLooks; ++look) barAll["Built" + std::to_string(look)].Show(look < built);
}

void DecorateManager::ShowPrice(const Card& card, const DecoratePrice& price) const {
    const bool isFree = price.PriceCoin == 0 && price.PriceGem == 0;
    // A free look shows a single group with the word for free in it, the gems in the burger
    // restaurant and the coins elsewhere. Otherwise each group shows if its price isn't 0, and
    // both can show together.
    const bool inGems = isFree ? spot_->data.IsBurger() : price.PriceGem != 0;
    const bool inCoins = isFree ? !inGems : price.PriceCoin != 0;
    card.groupCoin->Show(inCoins);
    card.groupGem->Show(inGems);
    const std::string& gratis = LocalizationText::GetText("free");
    card.txtPriceCoin->Show(isFree ? gratis : std::to_string(price.PriceCoin));
    card.txtPriceGem->Show(isFree ? gratis : std::to_string(price.PriceGem));
    PriceTag::Put(*card.txtPriceCoin, price.PriceGem, price.PriceCoin, DecoratePrice::kRest);
    card.txtTime->Show(ShortTime(static_cast<int>(std::lround(price.TimeWait * 3600))));

    // Two prices share the button.
    const float size = inCoins && inGems ? 0.6f : 1;
    // One price sits in the middle at full size; two shrink to 0.6 and move 14 up and 14 down.
    const float apart = inCoins && inGems ? 14 : 0;
    card.groupCoin->scale = card.groupGem->scale = {size, size};
    card.groupCoin->position.y = apart;
    card.groupGem->position.y = -apart;
}

// An owned card offers to be chosen unless it already is, and a card for sale shows its price with
// either the building time or the note that it needs none. Ownership is read anew here, so a
// purchase must be stored before this is called.
void DecorateManager::ShowChosen(int chosen) {
    for (int look = 0; look <= DecorateData::kLooks; ++look) {
        const Card& card = cards[look];
        const bool isOwned = IsOwned(look);
        card.tile->Show(look == chosen && look > 0 ? "interface/parts/tile-on" : "interface/parts/tile");
        card.check->Show(look == chosen);
        card.btnChoose->Show(isOwned && look != chosen);
        card.btnPay->Show(!isOwned);
        // Look 0 has to be ruled out first, as it has no entry in prices_.
        const bool needsNoTime = look > 0 && IsThereAtOnce(prices_[look - 1]);
        card.time->Show(!isOwned && !needsNoTime);
        card.atOnce->Show(!isOwned && needsNoTime);
    }
}

void DecorateManager::ClickUseItem(int idItem) {
    if (IsClosing()) return;
    if (!IsOwned(idItem)) return Bump(*cards[idItem].btnPay);  // the price shows where to buy this look
    spot_->data.SetImageUse(spot_->_type, idItem);
    spot_->RefeshItem();
    ShowChosen(idItem);
    if (idItem > 0) spot_->Appear();
    Bump(cards[idItem].imgItem->object);
    SoundManager::SoundButtonClick();
}

void DecorateManager::ClickBuyItem(int indexItem) {
    // Look 0 counts as owned and stops here, so CheckPriceItem gets only 1 to 3.
    if (IsClosing() || IsOwned(indexItem)) return;
    CheckPriceItem(indexItem);
    SoundManager::SoundButtonClick();
}

void DecorateManager::CheckPriceItem(int look) {
    const DecoratePrice& price = prices_[look - 1];
    // The price is copied into the function that works out the payment, so that it doesn't depend
    // on prices_ later.
    AskIfShortOrDear(
        *PopupConvert, price.PriceCoin, [price] { return price.FromPurse(); }, LocalizationText::GetText("decorate"),
        [this, look](const Payment& payment) { BuySuccess(look, payment); });
}

void DecorateManager::BuySuccess(int look, const Payment& payment) {
    // Asked again because the answer may come after the popup began to close or the look was
    // bought. Paying comes last, so that neither case costs anything.
    if (IsClosing() || IsOwned(look) || !Pay(payment)) return;
    Complete(look, payment.isShort);
}

bool DecorateManager::Pay(const Payment& payment) const {
    const DecorateData& data = spot_->data;
    const Reason decoration(Why::Decoration, NameOf(spot_->_type));
    if (!Purse::Pay({.coin = payment.coins, .whisk = payment.gems}, decoration)) return false;
    // A set that belongs to a scene and not to a restaurant is paid for in the same way, but isn't
    // reported.
    if (data.restaurant) QuenorAnalyticsManager::Decoration_made(data.shop);
    return true;
}

// The look that is in place stays until the new one is built. A look that needs no building is wrapped at once.
void DecorateManager::Complete(int look, bool isConverted) {
    const DecorateData& data = spot_->data;
    data.SetValues(spot_->_type, look);
    // A look with a TimeWait of 0 gets a timer that ends now. Its key remains, and that is how the
    // piece counts as finished but still wrapped.
    data.BeginBuilding(spot_->_type, look, prices_[look - 1].TimeWait);
    spot_->RefeshItem();
    spot_->Hop();
    ShowChosen(look);
    Bump(cards[look].imgItem->object);
    SoundManager::Sound_Buy_Decorate();
    DecorateNews::bought(isConverted);
    AchievementControl::AchievementDecorate();
    Close();
}
