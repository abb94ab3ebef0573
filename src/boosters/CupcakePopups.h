// What the lollipop truck asks: whether to hurry, to grow, or to fill a jar that is nearly full.
#pragma once

#include <vector>

#include "engine/text/Text.h"
#include "ui/popups/Popup.h"

// Ends the wait for gems. It closes by itself when the batch is ready.
class CupcakeBuy final : public Popup {
public:
    Ref<Text> txtTime, txtPrice;

    void ClickBuy();
    void OnFrame() override;

private:
    int numGem_ = 0;  // as shown
};

class CupcakeUpgrade final : public Popup {
public:
    Ref<Text> txtPrice;
    std::vector<Ref<Object>> ListImageCake;  // today's batch
    Ref<Text> txtTimeNow;
    Ref<Object> groupNumberUp, groupTimeUp;  // each only if it changes
    Ref<Text> txtNumber1, txtNumber2, txtTime1, txtTime2;

    void ClickUpgrade();
    void OnEnable() override;
};

// The jar has room for a part of the batch only.
class CupcakeWaring final : public Popup {
public:
    Ref<Text> txtNumberNow, txtNumberGet;

    void ClickBtnGet();
    void OnEnable() override;
};

// It has no room at all.
class CupcakeLimit final : public Popup {};
