// What opens when the purse is too light.
#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "core/support/Registration.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Template.h"
#include "engine/time/Tween.h"
#include "scenes/Press.h"
#include "scenes/TryOut.h"
#include "store/ConfirmPopupIAP.h"
#include "store/StoreOrder.h"
#include "store/UIPopupNotEnough.h"
#include "ui/popups/UISceneHandle.h"

namespace {
void WayToStore(Object& popup) {
    auto& confirm = popup.Add<ConfirmPopupIAP>();
    popup.drawOrder = StoreOrder::Popup;
    Object& panel = popup["panelObject"];
    Press(panel["btnYes"], [&confirm] { confirm.GoToShop(); });
    for (const char* name : {"btnNo", "btnClose"}) Press(panel[name], [&confirm] { confirm.Close(); });
    Tween::ShakeTurn(panel["Purse"], 7, 4, 0.8f).Delay(0.4f).Real();
}

void GemsForCoins(Object& popup) {
    auto& offer = popup.Add<UIPopupNotEnough>();
    popup.drawOrder = StoreOrder::Popup;
    Object& panel = popup["panelObject"];
    Press(panel["btnConfirm"], [&offer] { offer.Confirm(); });
    Press(panel["btnClose"], [&offer] { offer.Close(); });
}

void Ask(Object& canvas, bool isNotEnoughWhisks) {
    if (ConfirmPopupIAP::instance && !ConfirmPopupIAP::instance->IsClosing()) return;
    Template::Find("Prefab/PopupConfirmIAP")->Copy(canvas).Get<ConfirmPopupIAP>()->OnSetData(isNotEnoughWhisks);
}

const Registration kTooFew([] {
    Template::Register({"Prefab/PopupConfirmIAP", "screens/store-too-few", WayToStore});
    Template::Register({"Prefab/PopupNotEnough", "screens/store-not-enough", GemsForCoins});
    UISceneHandle::purseIsTooLight.Listen(Ask);
    TryOut::OverMap("store/too-few-gems", [] { GameSetting.ShowConfirmIAP(true); });
    for (const auto& [name, price, gems] :
         {std::tuple("store/too-few-coins", 1300, 12), {"store/few-coins-short", 1000, 0}})
        TryOut::OverMap(name, [price = price, gems = gems] {
            GameConstan::SetCoin(990);
            SceneHandle::Open("Prefab/PopupNotEnough")->Get<UIPopupNotEnough>()->onSetData(price, gems);
        });
});
}  // namespace
