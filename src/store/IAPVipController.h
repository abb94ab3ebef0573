// The Chefs' Club: three memberships, each with a gift for every day that it runs.
#pragma once

#include <array>

#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "store/Products.h"
#include "ui/popups/Popup.h"

struct Membership {
    Product product;

    static bool IsAnyGiftDue();

    void Begin() const;  // its first gift comes with it
    bool IsRunning() const;
    bool IsGiftDue() const;
    int SecondsToNextGift() const;
    void Claim() const;

private:
    std::string DayKey() const;
    int SecondsRun() const;
};

class IAPVipController final : public Popup {
public:
    struct Card {
        Ref<Image> button;
        Ref<Text> txtButton;  // its price, its gift, or the wait for the next
    };
    std::array<Card, 3> cards;

    void InitData();
    void ClickButton(int number);

    void OnEnable() override;
};
