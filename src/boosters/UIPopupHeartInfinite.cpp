/*
 * Shows the text of the map bar's countdown and refreshes it twice a second on the real clock,
 * without counting anything itself.
 */
#include "boosters/UIPopupHeartInfinite.h"

#include "store/ShopManager.h"
#include "ui/bar/TopBarMap.h"
#include "ui/effects/Tie.h"

UIPopupHeartInfinite::UIPopupHeartInfinite() {
    for (const char* button : {"btnOK", "btnClose"}) Tie(object["panelObject"][button], [this] { ClosePopup(); });
}

void UIPopupHeartInfinite::OnEnable() {
    Popup::OnEnable();
    ShopManager::iapBuyType = IAP_BUY_TYPE::NONE;  // the player was told of this purchase
    OnCountDown();
    Every(0, 0.5f, &UIPopupHeartInfinite::OnCountDown, Clock::Real);
}

void UIPopupHeartInfinite::OnCountDown() {
    // Without a map bar the text stays as it was.
    if (TopBarMap::instance) txtTime->Show(TopBarMap::instance->count);
}
