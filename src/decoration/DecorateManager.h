// The shop of one spot: its looks side by side, to be bought or put in place.
#pragma once

#include "decoration/DecorateData.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "ui/popups/KeptPopup.h"
#include "ui/popups/Parts.h"

class ClickDecorate;
class UIPopupNotEnough;

class DecorateManager final : public KeptPopup {
public:
    DecorateManager();

    struct Card {
        explicit Card(Object& drawn);

        Ref<Image> tile, imgItem;
        Ref<Object> nothing;  // stands in the place of a look that has no picture
        Ref<Object> btnPay, groupCoin, groupGem, time, atOnce;
        Ref<Text> txtPriceCoin, txtPriceGem, txtTime;
        Ref<Object> btnChoose, check;
    };

    std::vector<Card> cards;                          // a card for each look
    Object& barCoin = object["panelObject/BarCoin"];  // how many more coins the spot brings
    Object& barGem = object["panelObject/BarWhisk"];
    Object& barAll = object["panelObject/BarAll"];
    Ref<UIPopupNotEnough> PopupConvert;

    void Open(ClickDecorate& spot, const DecorateData::Prices& prices);
    void ClickBuyItem(int indexItem);
    void ClickUseItem(int idItem);

private:
    void CreatListItem();
    void ShowBonus() const;
    void ShowPrice(const Card& card, const DecoratePrice& price) const;
    void ShowChosen(int chosen);
    bool IsOwned(int look) const;

    void CheckPriceItem(int look);
    void BuySuccess(int look, const Payment& payment);
    bool Pay(const Payment& payment) const;
    void Complete(int look, bool isConverted);

    void WhenClosing() override;

    Ref<ClickDecorate> spot_;
    DecorateData::Prices prices_;
};
