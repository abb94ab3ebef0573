/*
 * Shows the coin jar with its coins, time and price, and sells it. Refresh redraws everything
 * twice a second by the real clock, so coins and time stay current while the popup is open.
 */
#include "store/UICoinIAP.h"

#include "core/wallet/GameData.h"
#include "store/IAPControler.h"
#include "store/IAPInfo.h"
#include "store/PantryJar.h"
#include "ui/effects/Tie.h"

namespace {
// An empty jar isn't sold, even while its week still runs.
bool CanBeBought() { return PantryJar::pantryPackAvailable() && GameData::totalCoinPantry > 0; }
}  // namespace

UICoinIAP::UICoinIAP() {
    Tie(*btnBuy, [this] { ClickBuy(); });
}

void UICoinIAP::OnEnable() {
    Popup::OnEnable();
    Refresh();
    Every(0.5f, 0.5f, &UICoinIAP::Refresh, Clock::Real);
}

void UICoinIAP::Refresh() {
    txtCoin->Show(GameData::totalCoinPantry);
    imgJar->Show(GameData::totalCoinPantry > 0 ? "interface/emblems/jar" : "interface/emblems/jar-empty");
    txtTime->Show(PantryJar::textCount());
    ShowPrice(*txtPrice, StoreProduct::Of(StoreProduct::Pantry));
    btnBuy->Show(CanBeBought());
}

void UICoinIAP::ClickBuy() {
    // Asks again, as the week may have ended since the button was last drawn, up to half a second
    // ago.
    if (IsClosing() || !CanBeBought()) return;
    IAPControler::Order(StoreProduct::Of(StoreProduct::Pantry), [popup = Ref(*this)] {
        if (popup) popup->Close();
    });
}

void UICoinIAP::WhenClosed() {
    closed();
    object.Destroy();
}
