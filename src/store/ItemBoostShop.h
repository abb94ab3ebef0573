// One thing on the store's booster shelf: how many the player has, what three more cost, and whether it is on sale or
// still locked.
#pragma once

#include <string>

#include "core/rules/Boosters.h"
#include "core/storage/Stored.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "ui/popups/Calm.h"
#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

// Tells what a thing on the shelf does, or from when on it is sold.
class InfoBoost final : public Popup {
public:
    static inline Ref<InfoBoost> instance;

    Ref<Image> icon = Drawn(object["panelObject/icon"]);
    Ref<Text> title = Words(object["panelObject/Title/txtTitle"]);
    Ref<Text> textContent = Words(object["panelObject/txtContent"]);

    void ClosedInfo() { Close(); }
    void OnCreate() override {
        instance = *this;
        Popup::OnCreate();
    }
};

class ItemBoostShop final : public Component {
public:
    enum Ware { ABooster, Hearts, Tickets };
    const Ware ware;
    const BoosterRow* const booster = nullptr;  // the booster, if the ware is one
    Ref<Image> icon = Drawn(object["Good/icon"]);
    Ref<Text> txtUnits = Words(object["Good/Units/txtUnits"]);  // how many the price buys
    Ref<Object> iConLock = object["Good/iConLock"];
    Ref<Image> buttonBuy = Drawn(object["buttonBuy/Face"]);
    Ref<Text> txtCost = Words(object["buttonBuy/Cost/txtCost"]);  // its parent holds the gem too
    Ref<Text> txtShut = Words(object["buttonBuy/txtShut"]);       // in place of the price: why it isn't sold now
    Ref<Text> numberCurrent = Words(object["Good/Stock/numberCurrent"]);
    Ref<Object> imgSale = object["imgSale"];
    Ref<Text> txtSale = Words(object["imgSale/txtSale"]);
    Ref<Object> iconEffect = object["iconEffect"];
    float whiskCost = 0;  // the price in gems, as it was shown last
    Calm calm;            // tells whether a tap on the ware's button is meant

    explicit ItemBoostShop(Ware other) : ware(other) {}
    explicit ItemBoostShop(Booster one) : ware(ABooster), booster(&About(one)) {}

    // The player has bought hearts for good.
    static inline Stored<bool> ownsHearts{"is_buy_life", PreferenceKey::Travels};

    std::string IconName() const;
    void OnInitData();
    void imageTextBoost();
    static bool SellsHearts() { return !ownsHearts; }

    void ClickBuy();  // sells the ware, or says why not
    void ShowPopUpBuy();
    void BuyHeart();
    void ShowInfo();

private:
    bool IsUnlocked() const;
    bool SellTickets(int price) const;
    void ShowLevelUnlock();
    void ShowHearts();
    void Inform(std::string_view title, const std::string& content);
    void EffectBuyBoost();
};
