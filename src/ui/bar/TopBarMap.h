// The bar above the map, the upgrades and the decorations: hearts, coins and gems. It follows the purse by itself.
#pragma once

#include <string>
#include <vector>

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"

class TopBarMap final : public Component {
public:
    static inline Ref<TopBarMap> instance;

    std::string count;  // how long hearts are still endless; empty: they aren't

    Ref<Text> txtCoins = Words(object["Coins/txtCoins"]);
    Ref<Text> txtGems = Words(object["Gems/txtGems"]);
    Ref<Object> imgCoin = object["Coins/imgCoin"];  // where coins fly to
    Ref<Object> imgGem = object["Gems/imgGem"];

    Ref<Object> rowOfHearts = object["Hearts/Row"];
    std::vector<Ref<Image>> Heart;  // from left to right
    Ref<Text> txtTimeHeart =
        Words(object["Hearts/Time/txtTimeHeart"]);  // until the next heart; its parent hides while none is missing
    Ref<Object> addHeart = object["Hearts/addHeart"];
    Ref<Object> heartAnimation = object["Hearts/heartAnimation"];  // a heart that flies off
    Ref<Object> buyHeart;  // opens when a level asks for a heart, and there is none

    Ref<Object> countDownInfinite = object["Hearts/countDownInfinite"];  // in place of hearts while they are endless
    Ref<Object> imgInfinite = object["Hearts/imgInfinite"];
    Ref<Text> txtTimeInfinite = Words(object["Hearts/countDownInfinite/txtTimeInfinite"]);

    TopBarMap() {
        for (const auto& [i, heart] : rowOfHearts->Numbered("Heart")) Heart.emplace_back(Drawn(heart));
    }

    void updateCoinGem();
    void ShowWithout(int coins, int gems);  // shows the purse without the coins and gems that are still flying here
    void updateHeart();
    void ShowBuyHeart();

    void OnCreate() override;
    void OnStart() override;
    void OnFrame() override;

private:
    int shownSeconds_ = -1;
};
