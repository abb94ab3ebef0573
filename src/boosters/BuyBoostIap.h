// The popups that sell more of one booster for gems.
#pragma once

#include <vector>

#include "core/rules/Boosters.h"
#include "core/rules/Reasons.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "store/BoosterPacks.h"
#include "ui/popups/KeptPopup.h"
#include "ui/popups/Parts.h"

class BoosterOffer : public KeptPopup {
public:
    Booster booster = Booster::NoBurning;

    Object& panel = object["panelObject"];
    Ref<Text> txtTitle = Words(panel["Title/txtTitle"]);
    Ref<Text> txtContent = Words(panel["txtContent"]);
    Ref<Text> txtPrice = Words(panel["buttonBuy/txtPrice"]);
    Ref<Image> icon = Drawn(panel["icon"]);

    void SetLayOut();
    void ClickBuy();  // the popup closes when the player has paid
    void ClosedInfo() { Close(); }

    void OnEnable() override;

protected:
    virtual int Units() const { return BoosterPack::kUnits; }
    virtual int Price() const = 0;
    virtual bool Sell(int gems) = 0;

private:
    void Buy();

    int price_ = 0;  // the price that the player sees is also paid, even if a sale ends meanwhile
};

// Opens from a booster's tile when there is none left, and sells it at the shelf's price.
class BuyBoostIap final : public BoosterOffer {
public:
    BUY_LOCATION location = BUY_LOCATION::GAME_PAUSE;
    std::vector<Ref<Object>> behind;  // hidden while this popup is open: they would show around its edges

    void Offer(Booster wanted);

    void OnEnable() override;

private:
    void WhenClosing() override { FadeBehind(1); }
    void FadeBehind(float alpha);
    int Price() const override { return BoosterPack::Price(booster); }
    bool Sell(int gems) override { return BoosterPack::Sell(booster, gems, location); }
};
