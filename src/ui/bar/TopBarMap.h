// The bar above the map, the upgrades and the decorations: hearts, coins and gems. It follows the purse by itself.
#pragma once

#include <string>
#include <vector>

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"

class TopBarMap final : public Component {
public:
    static inline Ref<TopBarMap> instance;

    std::string count;  // until hearts are counted again

    Ref<Text> txtCoins, txtGems;
    Ref<Object> imgCoin, imgGem;  // where they fly to

    Ref<Object> rowOfHearts;
    std::vector<Ref<Image>> Heart;  // from left to right
    Ref<Text> txtTimeHeart;         // until the next one; its parent is hidden while none is missing
    Ref<Object> addHeart;
    Ref<Object> heartAnimation;  // one that is on its way
    Ref<Object> buyHeart;        // opens when a level asks for a heart, and there is none

    Ref<Object> countDownInfinite, imgInfinite;  // in place of the others
    Ref<Text> txtTimeInfinite;

    void updateCoinGem();
    void onUpdateCoinGem(int coin, int gem);  // shows the purse as it was before these came in
    void updateHeart();
    void ResetHeart(float seconds);  // then all are back
    void ShowBuyHeart();

    static void saveTimeAdsOnMap(int minutes);  // until the map's next free video
    static void saveTimeAds();                  // a short wait

    void OnCreate() override;
    void OnStart() override;
    void OnFrame() override;

private:
    struct Purse {
        int shown = 0;
        Tween counting;
    };
    void CountTo(int balance, Purse& purse, Text& text, Object& icon);

    Purse coins_, gems_;
    int shownSeconds_ = -1;
};
