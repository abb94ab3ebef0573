/*
 * Shows how many lollipops the jar holds and how many still fit, and lets a button collect exactly
 * that many.
 */
#include "reserve/LollipopJar.h"

#include <algorithm>

#include "boosters/CupcakeManage.h"
#include "core/support/Registration.h"
#include "engine/stage/Template.h"
#include "scenes/StoreParts.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"

// With 20 in the jar there is room for 5; with 30 the difference is -5 and this gives 0.
int CupcakeWaring::Room() { return std::max(MAX_CUPCAKE - SupportCupcake::GetNumberCupcake(), 0); }

void CupcakeWaring::OnEnable() {
    Popup::OnEnable();
    txtNumberNow->Show(LocalizationText::Format("lollipops-in-jar", SupportCupcake::GetNumberCupcake()));
    txtNumberGet->Show(LocalizationText::Format("collect-lollipops", Room()));
}

void CupcakeWaring::ClickBtnGet() {
    // A second tap while the window closes would collect again, so it is dropped. Without a
    // CupcakeManage the window stays open.
    if (IsClosing() || !CupcakeManage::intance) return;
    CupcakeManage::intance->Collect(Room());
    Close();
}

namespace {
void TopUp(Object& popup) {
    auto& warning = StorePopup<CupcakeWaring>(popup);
    Tie(popup["panelObject/btnGet"], [&warning] { warning.ClickBtnGet(); });
}

void Full(Object& popup) {
    auto& limit = StorePopup<CupcakeLimit>(popup);
    Tie(popup["panelObject/btnOK"], [&limit] { limit.Close(); });
}

const Registration kJar([] {
    Template::Register({"Prefab/Map/PopupWarningLolipop", "screens/truck-top-up", TopUp});
    Template::Register({"Prefab/Map/PopupLimitLolipop", "screens/truck-full", Full});
});
}  // namespace
