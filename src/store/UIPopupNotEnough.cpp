#include "store/UIPopupNotEnough.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/sound/SoundManager.h"
#include "core/wallet/GameConstan.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/PriceTag.h"

void UIPopupNotEnough::onSetData(int coinPrice, int gem) {
    const int coins = GameConstan::GetCoin();
    txtCoin->Show(coins);
    txtGem->Show(gem);
    txtProgress->Show(fmt::format("{}/{}", coins, coinPrice));
    imgProgress->fill = std::clamp(static_cast<float>(coins) / static_cast<float>(std::max(coinPrice, 1)), 0.0f, 1.0f);
    txtPrice->Show(freeDuring && *freeDuring ? LocalizationText::GetText("ui_138") : std::to_string(gem));
    PriceTag::Put(*txtPrice, freeDuring && *freeDuring ? 0 : gem);
}

void UIPopupNotEnough::onSetEvent(std::function<void()> act) {
    act_ = std::move(act);
    PlaySoundOf(&SoundManager::SoundButtonClick);
}

void UIPopupNotEnough::Confirm() {
    if (IsClosing()) return;
    Close();
    if (const auto act = act_) act();  // a copy: it may set the next one
}
