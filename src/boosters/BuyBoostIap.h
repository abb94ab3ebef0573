// Three more of one booster, for gems.
#pragma once

#include <vector>

#include "core/rules/KindBoost.h"
#include "core/rules/Reasons.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

struct BoosterPack;

class BoosterOffer : public Popup {
public:
    Object& panel = object["panelObject"];
    Ref<Text> txtTitle = Words(panel["Title/txtTitle"]);
    Ref<Text> txtContent = Words(panel["txtContent"]);
    Ref<Text> txtPrice = Words(panel["buttonBuy/txtPrice"]);
    Ref<Image> icon = Drawn(panel["icon"]);

    void SetLayOut();
    void ClickBuy();  // it closes when the player has paid
    void ClosedInfo() { Close(); }

    void OnEnable() override;

protected:
    virtual KindBoost Kind() const = 0;
    virtual int Price(const BoosterPack& pack) const = 0;
    virtual bool Sell(const BoosterPack& pack) = 0;

private:
    void WhenClosed() override { object.Hide(); }
};

// Opens from a booster's tile when there is none left, and sells GameSetting.chooseBoost at the shelf's price.
class BuyBoostIap final : public BoosterOffer {
public:
    BUY_LOCATION location = BUY_LOCATION::GAME_PAUSE;
    std::vector<Ref<Object>> behind;  // would peep out around it, and is not seen meanwhile

    void OnEnable() override;

private:
    void WhenClosing() override { FadeBehind(1); }
    void FadeBehind(float alpha);
    KindBoost Kind() const override;
    int Price(const BoosterPack& pack) const override;
    bool Sell(const BoosterPack& pack) override;
};
