// Shows a ware as it is and as it will be, and sells the step between the two.
#pragma once

#include <array>

#include "store/UIPopupNotEnough.h"
#include "ui/popups/KeptPopup.h"
#include "ui/popups/Parts.h"
#include "upgrades/DragProductUpgrade.h"

class SetInfoProduct final : public KeptPopup {
public:
    SetInfoProduct();

    static inline Ref<SetInfoProduct> instance;  // the popup that opened last

    Ref<DragProductUpgrade> dragProduct;
    Ref<Text> nameItem = Words(object["panelObject/Title/nameItem"]);
    std::array<Ref<Object>, 2> cards{object["panelObject/Now"], object["panelObject/Then"]};
    Ref<Object> btnUprgade = object["panelObject/btnUprgade"];
    Ref<UIPopupNotEnough> uiPopupNotEnough;

    void Open(DragProductUpgrade& tile);
    void Upgrade();
    void Sell(DragProductUpgrade& tile);  // whether or not the popup has shown it

private:
    void FillCard(Object& card, int rank, int value) const;
    void ShowPrice() const;
    void Buy(const Payment& payment);
};

// Tells from which level on a locked ware is sold.
class PopupInfoUpgrade final : public KeptPopup {
public:
    PopupInfoUpgrade();

    Ref<Text> txtTitle = Words(object["panelObject/Title/txtTitle"]);
    Ref<Text> txtLevel = Words(object["panelObject/txtLevel"]);
    Ref<Object> picture = object["panelObject/Picture"];

    void Open(const DragProductUpgrade& tile);
};
