/*
 * Adds each gift's hearts before the shared gift code runs, one on appearing, the other on
 * closing.
 */
#include "reserve/HeartPresents.h"

#include "core/wallet/GameConstan.h"

void UIRewardHeart::OnEnable() {
    GameConstan::AddHeart(number);
    HeartGift::OnEnable();
}

void PopupHeartFree::WhenClosing() {
    GameConstan::AddHeart(number);
    HeartGift::WhenClosing();
}
