/*
 * Counts down the building work on one spot and lets the player pay to end it. Open takes over the
 * spot, its price and the length of the work; a repeated countdown then redraws the time and
 * closes the popup when nothing is left. A paid skip finishes the work in the data first and then
 * has the spot redraw itself.
 */
#include "decoration/BuyTimeDecorate.h"

#include <algorithm>

#include "core/sound/SoundManager.h"
#include "core/storage/TimeUtils.h"
#include "core/support/NameOf.h"
#include "core/wallet/Purse.h"
#include "decoration/ClickDecorate.h"
#include "decoration/CountTimeDecorate.h"
#include "decoration/DecorateNews.h"
#include "engine/store/Preferences.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/PriceTag.h"

BuyTimeDecorate::BuyTimeDecorate() {
    Tie(*btnSkip, [this] { ClickButtonBuy(); });
    Tie(object["panelObject/btnClose"], [this] { Close(); });
}

void BuyTimeDecorate::Open(ClickDecorate& spot, const DecoratePrice& price) {
    // While the popup is up, another call changes nothing, so the spot and the price on show stay
    // the ones that are paid for.
    if (object.IsShown()) return;
    spot_ = spot;
    // Hours become seconds: 0.5 gives 1800. At least 1, because the progress bar divides by it.
    seconds_ = std::max(price.TimeWait * 3600, 1.0f);
    keyCountTime = spot.data.TimerKey(spot._type, spot.lookInWork);
    priceTime = DecorateNews::isTutorial ? 0 : std::max(price.PriceTime, 0);
    txtPrice->Show(priceTime < 1 ? LocalizationText::GetText("free") : std::to_string(priceTime));
    PriceTag::Put(*txtPrice, priceTime);
    imgItem->ShowNative(spot.data.PictureOf(spot._type, spot.lookInWork));
    object.Show();
    Every(0, 1, &BuyTimeDecorate::CountDownTimeFirst);
}

void BuyTimeDecorate::CountDownTimeFirst() {
    // Without the stored timer there is nothing to count, and the popup just goes.
    if (!Preferences::HasKey(keyCountTime)) return object.Hide();
    const int left = spot_->SecondsLeft();
    txtTime->Show(TimeUtils::Countdown(left, TimeUtils::From::Largest));
    // With 900 of 3600 seconds left the bar is 0.75 full. It never drops below 0.08, so a start is
    // visible.
    imgProgress->fill = std::clamp(1 - static_cast<float>(left) / seconds_, 0.08f, 1.0f);
    if (left > 0) return;
    spot_->iconTime->CountDownTimeFirst();
    Close();
}

void BuyTimeDecorate::ClickButtonBuy() {
    // A second tap during the closing would pay again.
    if (IsClosing()) return;
    if (spot_->SecondsLeft() == 0) return CountDownTimeFirst();  // the work is done, and nothing is left to pay for
    if (!Purse::Pay(priceTime, {Why::Workmen, NameOf(spot_->_type)})) return Close();
    // This order matters: FinishBuilding needs lookInWork, which RefeshItem works out anew, and
    // RefeshItem resets the piece's size, which would spoil a hop begun earlier.
    spot_->data.FinishBuilding(spot_->_type, spot_->lookInWork);
    spot_->RefeshItem();
    spot_->Hop();
    DecorateNews::skipped();
    Close();
    SoundManager::SoundButtonClosed();
}
