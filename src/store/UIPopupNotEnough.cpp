#include "store/UIPopupNotEnough.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/sound/SoundManager.h"
#include "core/wallet/GameConstan.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/PriceTag.h"

UIPopupNotEnough::UIPopupNotEnough() {
    Tie(object["panelObject/btnConfirm"], [this] { Confirm(); });
    Tie(object["panelObject/btnClose"], [this] { Close(); });
}

void UIPopupNotEnough::onSetData(int coinPrice, int gem) {
    const int coins = GameConstan::GetCoin();
    txtCoin->Show(coins);
    txtGem->Show(gem);
    txtProgress->Show(fmt::format("{}/{}", coins, coinPrice));
    imgProgress->fill = std::clamp(static_cast<float>(coins) / static_cast<float>(std::max(coinPrice, 1)), 0.0f, 1.0f);
    const bool isFree = freeDuring && *freeDuring, isGem = gem > 0 && !isFree;
    txtMessage->Show(LocalizationText::GetText(isGem && gem > GameConstan::GetGem() ? "not-enough-gems"
                                               : gem > 0                            ? "not-enough-coins-text"
                                                                                    : "few-coins-short"));
    txtPrice->Show(isGem    ? std::to_string(gem)
                   : isFree ? LocalizationText::GetText("free")
                            : LocalizationText::GetText("buy"));
    panel["btnConfirm/Gem"].Show(isGem);
    txtPrice->object.position.x = isGem ? priceBesideGem_ : 0;
    PriceTag::Put(*txtPrice, isGem ? gem : 0);
}

void UIPopupNotEnough::onSetEvent(std::function<void()> act) {
    act_ = std::move(act);
    SoundManager::SoundButtonClick();
}

void UIPopupNotEnough::Confirm() {
    if (IsClosing()) return;
    Close();
    if (const auto act = act_) act();  // a copy: it may set the next one
}
