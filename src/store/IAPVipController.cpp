/*
 * Leads the player through the membership popups. The map button opens the plans for a member and
 * the invitation for others; a plan's card then either hands out a due gift or opens the terms,
 * where the purchase is ordered. The chosen plan travels to the terms in the static
 * BuyIAPVip::plan. Buttons and prices are redrawn twice a second, so a due gift or a late price
 * shows without a tap.
 */
#include "store/IAPVipController.h"

#include "core/screen/SceneHandle.h"
#include "core/storage/TimeUtils.h"
#include "store/IAPControler.h"
#include "store/IAPInfo.h"
#include "store/Membership.h"
#include "store/PurchaseShow.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"

namespace {
Membership Plan(int number) { return {StoreProduct::Of(StoreProduct::Membership, number)}; }

bool ShowVip() { return SceneHandle::OpenOnline("Prefab/Map/VipIAP") != nullptr; }
bool ShowVipPlans() { return SceneHandle::OpenOnline("Prefab/Map/VipPlans") != nullptr; }
bool ShowBuyIAPVip() { return SceneHandle::OpenOnline("Prefab/Map/BuyIAPVip") != nullptr; }
}  // namespace

void IAPVipController::ClickButton() {
    // One running plan is enough to count as a member.
    if (Membership::Any(&Membership::IsRunning)) ShowVipPlans();
    else ShowVip();
}

void IAPVipController::InitData() {
    const bool isDue = Membership::Any(&Membership::IsGiftDue);
    txtMembership->Show(!isDue);
    txtMembershipCollect->Show(isDue);
    clubNote->Show(isDue);
}

IAPVip::IAPVip() {
    Tie(object["panelObject/buttonBuy"], [this] { ClickButton(); });
}

void IAPVip::ClickButton() {
    // The invitation closes only once the plans are open, so a failed opening leaves the player
    // where they were.
    if (!IsClosing() && ShowVipPlans()) Close();
}

void IAPVipPlans::OnEnable() {
    Popup::OnEnable();
    InitData();
    Every(0.5f, 0.5f, &IAPVipPlans::InitData, Clock::Real);
}

void IAPVipPlans::InitData() {
    // A card's place in the array is its plan's number, so the cards must stand in the order of
    // the plans.
    for (int number = 0; const Card& card : cards) {
        const Membership club = Plan(number++);
        // A plan has three states: running without a gift shows the countdown, running with a gift
        // shows the claim, and otherwise the price is shown.
        const bool waits = club.IsRunning() && !club.IsGiftDue();
        card.button->Show(waits ? "interface/parts/button-small-off" : "interface/parts/button-small");
        card.txtButton->outlineColour = waits ? Colour{0x4a, 0x3a, 0x50} : Colour{0x1d, 0x5c, 0x12};
        if (waits) card.txtButton->Show(TimeUtils::Countdown(club.SecondsToNextGift()));
        else if (club.IsRunning()) card.txtButton->Show(LocalizationText::GetText("claim"));
        else ShowPrice(*card.txtButton, club.product);
    }
}

void IAPVipPlans::ClickBuyVip(int number) {
    if (IsClosing()) return;
    const Membership club = Plan(number);
    if (!club.IsRunning()) {
        // Set before the popup opens, because its Refresh reads the plan as soon as it is enabled.
        BuyIAPVip::plan = number;
        if (ShowBuyIAPVip()) Close();
    } else if (club.TakeGift()) {
        // TakeGift has already marked the day as taken, so a second tap finds no gift and adds
        // nothing.
        IAPControler::addCoinGem(club.product);
        PurchaseShow::Play(0, club.product.goods.whisk);
        InitData();
    }
}

BuyIAPVip::BuyIAPVip() {
    Tie(object["panelObject/buttonBuy"], [this] { ClickBuy(); });
}

void BuyIAPVip::OnEnable() {
    Popup::OnEnable();
    Refresh();
    Every(0.5f, 0.5f, &BuyIAPVip::Refresh, Clock::Real);
}

void BuyIAPVip::Refresh() { ShowPrice(*txtPrice, Plan(plan).product); }

void BuyIAPVip::ClickBuy() {
    if (IsClosing() || Plan(plan).IsRunning()) return;
    // The show may end after this popup is gone, so the reference is checked before it is used.
    IAPControler::Order(Plan(plan).product, [popup = Ref(*this)] {
        if (popup) popup->Close();
    });
}

void BuyIAPVip::WhenClosing() { ShowVipPlans(); }
