// The way into the Chefs' Club: its button on the map, the invitation, the three plans, and the terms of one of them.
#pragma once

#include <array>

#include "core/state/Remembered.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class IAPVipController final : public Component {
public:
    Ref<Object> txtMembership = object["Label/txtMembership"];
    Ref<Object> txtMembershipCollect = object["Label/txtMembershipCollect"];  // shown instead while a gift waits
    Ref<Object> clubNote = object["clubNote"];

    static void ClickButton();  // shows the invitation, or a member's plans

    void OnStart() override { Every(0, 0.5f, &IAPVipController::InitData, Clock::Real); }

private:
    void InitData();
};

class IAPVip final : public Popup {
public:
    IAPVip();

    void ClickButton();  // leads on to the plans
};

class IAPVipPlans final : public Popup {
public:
    struct Card {
        Ref<Image> button;
        Ref<Text> txtButton;  // the plan's price, its gift, or the wait for the next gift
    };
    std::array<Card, 3> cards;

    void ClickBuyVip(int number);

    void OnEnable() override;

private:
    void InitData();
};

// The terms of a plan: nobody subscribes without having read that it renews. Afterwards this leads back to the plans.
class BuyIAPVip final : public Popup {
public:
    BuyIAPVip();

    static inline Remembered<int> plan;  // the plan that was chosen last

    Ref<Text> txtPrice = Words(object["panelObject/buttonBuy/txtPrice"]);

    void ClickBuy();

    void OnEnable() override;

private:
    void Refresh();
    void WhenClosing() override;
};
