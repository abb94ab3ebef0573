/*
 * Fills a popup for a price beyond the player's coins and runs one stored action when its button
 * is tapped. onSetData sorts the offer into free, paid with gems, or coins still to be earned, and
 * keeps the last case in isToEarn_, which Message and Confirm read. onSetEvent stores the action
 * separately, and Confirm closes the popup before calling it.
 */
#include "store/UIPopupNotEnough.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/sound/SoundManager.h"
#include "core/wallet/GameConstan.h"
#include "store/IAPControler.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/PriceTag.h"

UIPopupNotEnough::UIPopupNotEnough() {
    Tie(object["panelObject/btnConfirm"], [this] { Confirm(); });
    Tie(object["panelObject/btnClose"], [this] { Close(); });
}

void UIPopupNotEnough::onSetData(int coinPrice, int gem) {
    const int coins = GameConstan::GetCoin();
    const bool isFree = freeDuring && *freeDuring;
    // Must be set before Message is called below. A running free lesson rules this case out,
    // whatever CanHave says.
    isToEarn_ = !isFree && !IAPControler::CanHave(gem);
    const bool isGem = gem > 0 && !isFree && !isToEarn_;
    constexpr float kMiddle = 150;
    panel["Sum"].position.x = isToEarn_ ? kMiddle : 0;
    panel["Sum/Gems"].Show(!isToEarn_);
    // For a price of 500 and 420 coins this shows 80 if coins must be earned, otherwise 420.
    txtCoin->Show(isToEarn_ ? coinPrice - coins : coins);
    txtGem->Show(gem);
    txtProgress->Show(fmt::format("{}/{}", coins, coinPrice));
    // Raising the price to at least 1 avoids a division by zero, and the clamp keeps the bar
    // within its frame.
    imgProgress->fill = std::clamp(static_cast<float>(coins) / static_cast<float>(std::max(coinPrice, 1)), 0.0f, 1.0f);
    txtMessage->Show(LocalizationText::GetText(Message(gem)));
    txtPrice->Show(isGem ? std::to_string(gem) : LocalizationText::GetText(isToEarn_ ? "ok" : isFree ? "free" : "buy"));
    panel["btnConfirm/Gem"].Show(isGem);
    txtPrice->object.position.x = isGem ? priceBesideGem_ : 0;
    PriceTag::Put(*txtPrice, isGem ? gem : 0);
    if (!isToEarn_) return;
    Drawn(panel["btnConfirm"])->Show("interface/parts/button");  // this button costs nothing
    txtPrice->outlineColour = {0x1d, 0x5c, 0x12};
}

const char* UIPopupNotEnough::Message(int gem) const {
    if (isToEarn_) return "coins-to-earn";
    if (gem == 0) return "few-coins-short";
    const bool isFree = freeDuring && *freeDuring;
    return !isFree && gem > GameConstan::GetGem() ? "not-enough-gems" : "not-enough-coins-text";
}

void UIPopupNotEnough::onSetEvent(std::function<void()> act) {
    act_ = std::move(act);
    SoundManager::SoundButtonClick();
}

void UIPopupNotEnough::Confirm() {
    // A second tap during closing stops here, so the action runs once.
    if (IsClosing()) return;
    Close();
    if (isToEarn_) return;
    if (const auto act = act_) act();  // a copy is called, as it may set the next action
}
