/*
 * Pays out the gift hearts through Purse::Give, one class as its window appears, the other as it
 * closes, each before the base class's own handling.
 */
#include "reserve/HeartPresents.h"

#include "core/screen/SceneHandle.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"

void UIRewardHeart::OnEnable() {
    Purse::Give({.hearts = number}, Why::Video);
    HeartGift::OnEnable();
}

void PopupHeartFree::AddHeartFree() {
    SceneHandle::live->After(1.2f, [] { SceneHandle::Open("Prefab/PopupHeartFree"); });
}

void PopupHeartFree::WhenClosing() {
    Purse::Give({.hearts = number}, Why::Video);
    HeartGift::WhenClosing();
}
