/*
 * Lays out an offer for one booster and sells it in steps: a click checks the price, AskIfDear may
 * put a question in between, and Buy takes the gems. The price is read once per layout, and the
 * label, the question and the sale all use that number.
 */
#include "boosters/BuyBoostIap.h"

#include <fmt/format.h>

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "engine/time/Tween.h"
#include "store/AskIfDear.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/PopupMotion.h"
#include "ui/popups/PriceTag.h"

void BoosterOffer::OnEnable() {
    object.ToFront();
    Popup::OnEnable();
    SetLayOut();
}

void BoosterOffer::SetLayOut() {
    const BoosterRow& row = About(booster);
    txtTitle->Show(LocalizationText::GetText(row.name));
    txtContent->Show(LocalizationText::Format(row.text, GameSetting.timeStopBoost));
    price_ = Price();
    txtPrice->Show(price_);
    PriceTag::Put(*txtPrice, price_);
    icon->Show(row.Icon());
}

void BoosterOffer::ClickBuy() {
    // Ignores taps while the popup closes, and offers without a price.
    if (IsClosing() || price_ <= 0) return;
    AskIfDear(price_, fmt::format("{} x{}", txtTitle->Shown(), Units()), [this] { Buy(); });
}

void BoosterOffer::Buy() {
    // When the sale fails, the popup stays open and no cash is heard.
    if (!Sell(price_)) return;
    Close();
    SoundManager::Sound_cash();
}

void BuyBoostIap::Offer(Booster wanted) {
    // Must come before Show, as opening lays out the texts and the price for this booster.
    booster = wanted;
    object.Show();
}

void BuyBoostIap::OnEnable() {
    BoosterOffer::OnEnable();
    FadeBehind(0);
}

void BuyBoostIap::FadeBehind(float alpha) {
    for (const Ref<Object>& part : behind) Tween::FadeAll(*part, alpha, PopupMotion::timeClose).Real();
}
