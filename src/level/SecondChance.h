// Offers to go on for gems when the evening is about to be lost. Each further time on the same evening costs more; a
// player who declines has lost.
#pragma once

#include <optional>

#include "core/rules/Reasons.h"
#include "core/state/LevelRun.h"
#include "level/LevelPopup.h"
#include "ui/popups/Parts.h"

class Verdict;
struct PriceLadder;

class SecondChance : public LevelPopup {
public:
    Object& panel = object["panelObject"];
    Ref<Text> txtTitle = Words(panel["Title/txtTitle"]);
    Ref<Text> txtQuestion = Words(panel["txtQuestion"]);
    Ref<Text> txtCoins = Words(panel["barScore/txtCoins"]);  // the goal, as the bar above the kitchen shows it
    Ref<Image> icon = Drawn(panel["barScore/icon"]);
    Ref<Image> LoadBar = Drawn(panel["barScore/LoadBar"]);
    Ref<Text> txtPriceGem = Words(panel["btnBuy/Price/txtPriceGem"]);

    int numberCount = 0;  // 1 is the first offer of an evening
    int PriceGem = 0;
    std::optional<int> toWin;  // gems in all; none: the evening can hardly be won any more

    int Price(int purchase) const;  // gems; 1 is the price of the present or next offer, 2 that of the one after it

    void Buy();
    void Quit() { Close(); }

    void OnCreate() override;
    void OnEnable() override;

protected:
    // What an offer costs, and its names in the gem book and in the statistics.
    struct Terms {
        const PriceLadder& prices;
        Why reason;
        const char* name;
        int LevelTally::*timesBought;
        bool asksForNetwork = false;
    };
    explicit SecondChance(Terms terms);

    std::string AskForMore() const;   // "Three more guests?", or seconds where these count
    std::string WhatItTakes() const;  // says that this alone won't win: further help, or a Golden Till; empty: it may

    virtual void GoOn(Verdict& verdict) = 0;
    virtual void GiveUp(Verdict& verdict);

private:
    float DarkensAfter() const override { return kOnceOpen; }
    void ShowPrice();
    void Advise();
    void ShowGoal();
    void Pay();
    void WhenClosed() override;

    Terms terms_;
    bool isBought_ = false;
};
