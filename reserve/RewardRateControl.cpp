/*
 * Shows a coin and "+1000" when the window is made. The payment hangs on WhenClosing, not on
 * ButtonOk, which does no more than close the window.
 */
#include "reserve/RewardRateControl.h"

#include <fmt/format.h>

#include "core/sound/SoundManager.h"
#include "core/wallet/Purse.h"
#include "events/gifts/Rating.h"
#include "ui/popups/Parts.h"

void RewardRateControl::OnCreate() {
    Popup::OnCreate();
    Drawn((*panelObject)["Icon"])->Show("interface/icons/coin");
    Words((*panelObject)["txtAmount"])->Show(fmt::format("+{}", kCoins));
}

void RewardRateControl::WhenClosing() {
    Purse::Give({.coin = kCoins}, Why::Rating);
    SoundManager::PlaySound(*object.Parent(), "sound_clickCoin");
    Rating::isOver();
}
