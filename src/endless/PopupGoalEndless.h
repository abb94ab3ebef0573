// A restaurant by night: the best score, the tickets, and one button that opens the night shift or begins it.
#pragma once

#include "core/wallet/SupportEndless.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "ui/popups/KeptPopup.h"
#include "ui/popups/Parts.h"

class PopupGoalEndless final : public KeptPopup {
public:
    PopupGoalEndless();

    static inline Ref<PopupGoalEndless> instance;

    int indexRestaurant = 0;
    bool isUnlock = false;
    bool isLeaving = false;  // the player is on the way to the kitchen or to a shop

    Object& panel = object["panelObject"];
    Ref<Object> btnPlay = panel["btnPlay"];
    Ref<Image> bgRestaurant = Drawn(panel["House"]);
    Ref<Object> iconTicket = panel["btnPlay/iconTicket"];  // what the button costs
    Ref<Object> iconUnlock = panel["btnPlay/iconUnlock"];
    Ref<Object> iconUnlockCoin = panel["btnPlay/iconUnlockCoin"];
    Ref<Object> iconFree = panel["btnPlay/iconFree"];
    Ref<Object> Prizes = panel["Prizes"];  // a place for each round, with what it adds to the reward
    Ref<Text> txtNameRestaurant = Words(panel["txtNameRestaurant"]);
    Ref<Text> txtBestScore = Words(panel["txtBestScore"]);
    Ref<Text> txtNumTicket = Words(panel["txtNumTicket"]);
    Ref<Text> txtPriceTicket;
    Ref<Text> txtPriceUnlock = Words(panel["btnPlay/iconUnlock/txtPrice"]);
    Ref<Text> txtPriceCoinUnlock = Words(panel["btnPlay/iconUnlockCoin/txtPrice"]);
    Ref<Popup> popupNeedTicket, popupCoin;
    void (*prepareDecorating)(const Restaurant&) = nullptr;  // the map's own way into a kitchen that is decorated

    void UpdateStatusUnlock();
    void SetTextInfor();
    void ShowTickets();
    void PlayEffectUnlock();  // the night shift is the player's now, who sees it
    void Refuse();

    void ShowPopupNeedTicket() { popupNeedTicket->object.Show(); }
    void ShowPopupCoin() { popupCoin->object.Show(); }
    void BuyTicket();
    void ClosePopupCoin();

    void ClickBtnUpgrade();
    void ClickBtnDecorate();

    void OnEnable() override;

private:
    void HandOver();
    void Celebrate();
    void RingReachedRounds();
    void LeaveFor(SupportEndless::State_Endless where, int scene);
};
