/*
 * Sells the starter pack at its usual price or, while a time offer runs, at the sale price.
 * TimeOffer::SecondsLeft decides between them for the order, the shown price and the countdown
 * alike. Both components poll it twice a second by the real clock, so the price changes back by
 * itself when the offer ends.
 */
#include "store/StarterPackControler.h"

#include <algorithm>

#include "core/screen/SceneHandle.h"
#include "core/storage/TimeUtils.h"
#include "numbers/StarterPackDays.h"
#include "store/IAPControler.h"
#include "store/IAPInfo.h"
#include "store/ShopManager.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"

namespace {
// StoreProduct::All lists the usual pack first, as 0, and the cheaper one second, as 1.
StoreProduct Pack() { return StoreProduct::Of(StoreProduct::StarterPack, TimeOffer::SecondsLeft() > 0 ? 1 : 0); }
}  // namespace

// Needs both an offer for today and a stored last day; the offer runs to the end of that day and
// never goes below 0.
double TimeOffer::SecondsLeft() {
    const auto lastDay = StarterPackOffer.Date();
    return OfferOfToday->HasOffer && lastDay ? std::max(lastDay->EndOfDay() - WallClock::Now(), 0.0) : 0;
}

// FirstTimeOffer is in hours: a value of 2 makes the last 7200 seconds the last chance.
bool TimeOffer::IsLastChance() { return SecondsLeft() > 0 && SecondsLeft() < OfferOfToday->FirstTimeOffer * 3600; }

void TimeOffer::OnCreate() {
    if (!intance) intance = *this;
    Tick();
    Every(0.5f, 0.5f, &TimeOffer::Tick, Clock::Real);
}

void TimeOffer::Tick() {
    const double left = SecondsLeft();
    timeoOffer->object.Parent()->Show(left > 0 && OfferOfToday->showCountDown == 1);
    timeoOffer->Show(IsLastChance() ? LocalizationText::GetText("last-chance") : TimeUtils::Countdown(left));
}

StarterPackControler::StarterPackControler() {
    Tie(object["panelObject/buttonBuy"], [this] { ClickBuy(); });
}

bool StarterPackControler::IsOffered() { return IAPControler::IsReady() && !isBought.IsThere(); }

// True only if the popup really opened. Unlike IsOffered, it doesn't ask whether there is a store
// for money.
bool StarterPackControler::ShowSPScale() { return !isBought.IsThere() && SceneHandle::Open("Prefab/StarterPack"); }

void StarterPackControler::OnEnable() {
    intance = *this;
    Popup::OnEnable();
    Refresh();
    Every(0.5f, 0.5f, &StarterPackControler::Refresh, Clock::Real);
}

void StarterPackControler::Refresh() {
    ShowPrice(*txtPrice, Pack());
    ShowPrice(*txtOldPrice, StoreProduct::Of(StoreProduct::StarterPack));
    txtOldPrice->object.Parent()->Show(TimeOffer::SecondsLeft() > 0);
}

void StarterPackControler::ClickBuy() {
    if (IsClosing() || !IsOffered()) return;
    // The product, and so its price, is chosen at the click. The answer may come after the popup
    // is gone, hence the Ref that is tested first.
    IAPControler::Order(Pack(), [popup = Ref(*this)] {
        if (popup) popup->Close();
    });
}

void StarterPackControler::WhenClosed() {
    if (ShopManager::iapBuyType != IAP_BUY_TYPE::NONE) ShopManager::closedWithHearts();
    closed();
    object.Destroy();
}
