// A rule was broken. For gems it is forgotten and the evening goes on; otherwise it is lost. Each further chance in the
// same evening costs more.
#pragma once

#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "level/LevelPopup.h"

class BoostFixError final : public LevelPopup {
public:
    static inline Ref<BoostFixError> intance;
    static inline int numberCount = 0;  // how often it has opened in this level
    static inline int PriceGem = 0;

    Ref<Text> txtNumberBuy;
    Ref<Text> txtTile, txtQuestion;  // the two lines of one text
    Ref<Text> txtCoin, txtGem;
    Ref<Image> iconFinish, LoadBar;
    Ref<Object> Burnt, Binned, Left;  // what happened

    void ClickUsed();
    void Closed();
    void updateTextCoinGem();

    void OnCreate() override;
    void OnEnable() override;
    void OnFrame() override;

private:
    void WhenClosed() override;

    bool isPaid_ = false;
};
