// The limit is used up and the goal missed by a little: three more customers, or half a minute more, for gems. Whoever
// declines has lost.
#pragma once

#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "engine/touch/Button.h"
#include "level/LevelPopup.h"

class NeedBuyCus final : public LevelPopup {
public:
    enum class Help : bool { Customers, Time };

    static inline Ref<NeedBuyCus> intance;  // the one that opened last
    static inline bool isLost = true;       // whoever declines has lost
    static inline int numberCount = 0;      // offers in this level
    static inline int PriceGem = 0;         // of the one that is open

    Ref<Text> txtCoins;  // the goal, as the bar above the kitchen shows it
    Ref<Text> txtSpoon;  // the player's gems
    Ref<Image> icon;
    Ref<Image> LoadBar;  // how little is missing
    Ref<Text> txtPriceGem;

    explicit NeedBuyCus(Help help) : help_(help) {}

    void Buy();
    void BuyGem();
    void Quit();
    void updateTextCoinGem();

    void OnCreate() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    void onSetData();
    void WhenClosed() override;

    Help help_;
    bool isBought_ = false;
};
