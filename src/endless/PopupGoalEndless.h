// A restaurant by night: the best score, the tickets, and one button that opens the night shift or begins it.
#pragma once

#include "core/wallet/SupportEndless.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "ui/popups/Popup.h"

// One that lies hidden in its scene, and opens again and again.
class KeptPopup : public Popup {
protected:
    void WhenClosed() override { object.Hide(); }
};

class PopupGoalEndless final : public KeptPopup {
public:
    static inline Ref<PopupGoalEndless> instance;

    int indexRestaurant = 0;
    bool isUnlock = false;
    bool isPartOfArrival = false;  // more may be due when it closes

    Ref<Object> btnPlay;
    Ref<Image> bgRestaurant;
    Ref<Object> iconTicket, iconUnlock, iconUnlockCoin, iconFree;  // what the button costs
    Ref<Text> txtNameRestaurant, txtBestScore, txtNumTicket, txtPriceTicket, txtPriceUnlock, txtPriceCoinUnlock;
    Ref<Popup> popupNeedTicket, popupCoin;
    void (*prepareDecorating)(const Restaurant&) = nullptr;  // as the map does it

    void UpdateStatusUnlock();
    void SetTextInfor();
    void ShowAsFree();        // the first night shift costs nothing
    void PlayEffectUnlock();  // it is opened, and comes with tickets
    void Refuse();
    // The second tap of a double one is not meant for what the button has just become.
    bool IsListening() const { return !IsClosing() && !hasJustChanged_; }

    void ShowPopupNeedTicket();
    void ShowPopupCoin() { popupCoin->object.Show(); }
    void BuyTicket();
    void ClosePopupCoin();

    void ClickBtnUpgrade();
    void ClickBtnDecorate();

    void OnEnable() override;

private:
    void LeaveFor(SupportEndless::State_Endless where, int scene);
    void LetSecondTapPass();
    void WhenClosed() override;

    bool hasJustChanged_ = false;
};
