#include "reserve/HeartPresents.h"

#include "core/screen/SceneHandle.h"
#include "core/wallet/GameConstan.h"

void UIRewardHeart::OnEnable() {
    GameConstan::AddHeart(number);
    HeartGift::OnEnable();
}

void PopupHeartFree::AddHeartFree() {
    SceneHandle::live->After(1.2f, [] { SceneHandle::Open("Prefab/PopupHeartFree"); });
}

void PopupHeartFree::WhenClosing() {
    GameConstan::AddHeart(number);
    HeartGift::WhenClosing();
}
