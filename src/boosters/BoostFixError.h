// A rule was broken. For gems it is forgotten and the evening goes on; otherwise it is lost. Each further chance in the
// same evening costs more.
#pragma once

#include "level/LevelPopup.h"
#include "ui/popups/Parts.h"

class BoostFixError final : public LevelPopup {
public:
    static inline Ref<BoostFixError> intance;
    static inline int numberCount = 0;  // how often it has opened in this level
    static inline int PriceGem = 0;

    Object& panel = object["panelObject"];
    // The two lines of one text, and a picture of what happened.
    Ref<Text> txtTile = Words(panel["Title/txtTile"]);
    Ref<Text> txtQuestion = Words(panel["txtQuestion"]);
    Ref<Object> Burnt = panel["Burnt"], Binned = panel["Binned"], Left = panel["Left"];
    Ref<Text> txtCoin = Words(panel["Score/txtCoin"]);
    Ref<Image> iconFinish = Drawn(panel["Score/iconFinish"]);
    Ref<Image> LoadBar = Drawn(panel["Score/LoadBar"]);
    Ref<Text> txtGem = Words(object["barGem/txtGem"]);
    Ref<Text> txtNumberBuy = Words(panel["btnUse/txtNumberBuy"]);

    BoostFixError();

    void ClickUsed();
    void Closed();
    void updateTextCoinGem();

    void OnCreate() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    float ListensAfter() const override { return kUnexpected; }
    void ShowWhoLeft();
    void WhenClosed() override;

    bool isPaid_ = false;
};
