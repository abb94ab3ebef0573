// Coins and gems above the store, where the map has them too: the store also opens in a kitchen, which shows neither.
#pragma once

#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"

class ShownPurse final : public Component {
public:
    Ref<Text> txtCoins = Words(object["Coins/txtCoins"]);
    Ref<Text> txtGems = Words(object["Gems/txtGems"]);
    Ref<Object> imgCoin = object["Coins/imgCoin"];
    Ref<Object> imgGem = object["Gems/imgGem"];

    void ShowWithout(int coins, int gems);  // shows the purse without the coins and gems that are still flying here

    void OnCreate() override;
};
