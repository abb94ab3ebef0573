// The limit is used up and the goal missed, or too few customers are left to reach it: three more customers, or half a
// minute more, for gems. Whoever declines has lost.
#pragma once

#include "level/LevelPopup.h"
#include "ui/popups/Parts.h"

class NeedBuyCus final : public LevelPopup {
public:
    enum class Help : bool { Customers, Time };

    static inline Ref<NeedBuyCus> intance;  // the one that opened last
    static inline int numberCount = 0;      // offers in this level
    static inline int PriceGem = 0;         // of the one that is open

    Object& panel = object["panelObject"];
    Ref<Text> txtCoins = Words(panel["barScore/txtCoins"]);  // the goal, as the bar above the kitchen shows it
    Ref<Text> txtSpoon = Words(object["barGem/txtSpoon"]);   // the player's gems
    Ref<Image> icon = Drawn(panel["barScore/icon"]);
    Ref<Image> LoadBar = Drawn(panel["barScore/LoadBar"]);  // how little is missing
    Ref<Text> txtPriceGem = Words(panel["btnBuy/txtPriceGem"]);

    explicit NeedBuyCus(Help help);

    // No gems for what can't win. The first evenings' free help is for everybody, but whoever took it and is as far
    // from the goal as before may go home.
    static bool IsWorthIt();

    void Buy();
    void BuyGem();
    void Quit();
    void updateTextCoinGem();

    void OnCreate() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    float DarkensAfter() const override { return kOnceOpen; }
    float ListensAfter() const override { return kUnexpected; }
    void onSetData();
    void WhenClosed() override;

    Help help_;
    bool isBought_ = false;
};
