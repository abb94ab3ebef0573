// Thanks for a visit to the game's pages, each once, in gems or coins as the player likes. No scene of this build opens
// it, for the game has no pages yet.
#pragma once

#include <array>
#include <string>

#include "ui/popups/Parts.h"
#include "ui/popups/Popup.h"

class Button;

class FreeCoinGem final : public Popup {
public:
    enum Page { Like, Pinboard, Photos };

    static inline Ref<FreeCoinGem> intance;
    static inline bool coinChoose = false;               // else gems
    static inline std::array<std::string, 3> addresses;  // a page without one isn't offered

    Object& panel = object["panelObject"];
    Ref<Object> tapGem = panel["tapGem"];
    Ref<Object> tapCoin = panel["tapCoin"];
    Ref<Object> rows = panel["Rows"];
    Ref<Object> connectRow = panel["Rows/Connect"];
    std::array<Ref<Object>, 3> pageRows{panel["Rows/Like"], panel["Rows/Pinboard"], panel["Rows/Photos"]};
    Ref<Object> PopUpMS = object["PopUpMS"];  // says that a page didn't open

    void ChooseFreeGem() { Choose(false); }
    void ChooseFreeCoin() { Choose(true); }
    void FBLike() { Visit(Like); }
    void PinterestButton() { Visit(Pinboard); }
    void TwitterButton() { Visit(Photos); }
    void FBLogin();
    void UpdateConnectBtnState();
    void NoAdsShow();
    void ClosedPopup() { Close(); }
    void HidePopUp();

    static void showPopupLogin();                                      // the gems that the account's row promises, once
    static void showPopup(int numberReward);                           // in the currency of the chosen tab
    static void watchRewardVideoAds(Living& asker, int numberReward);  // as showPopup, after a video

    static void DisableButton(Object& button) { SetUsable(button, false); }
    static void EnableButton(Object& button) { SetUsable(button, true); }

    void OnEnable() override;
    void OnStart() override;
    void OnAway(bool isAway) override;

private:
    static void SetUsable(Object& button, bool isUsable);
    void Choose(bool coins);
    void Visit(Page page);
    void Thank(Page page);

    bool fbPageOpened_ = false;
};
