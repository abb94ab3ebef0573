// The bar above the map: hearts, coins and gems. It also keeps the time while hearts are endless: an hour each
// afternoon, and whenever the player bought or was given some.
#pragma once

#include <string>

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"

class TopBarMap final : public Component {
public:
    static inline Ref<TopBarMap> instance;
    static inline bool stopTimeDaily = false;  // the player's own endless hearts outlast today's free hour

    std::string count;  // until hearts are counted again

    Ref<Text> txtCoins, txtGems;
    Ref<Object> imgCoin, imgGem;  // where they fly to

    Ref<Object> Heart;  // with their number
    Ref<Text> txtHeart;
    Ref<Text> txtTimeHeart;  // until the next one
    Ref<Object> addHeart;
    Ref<Object> heartAnimation;  // one that is on its way
    Ref<Object> buyHeart;        // opens when a level asks for a heart, and there is none

    Ref<Object> countDownInfinite, imgInfinite;  // in place of the others
    Ref<Text> txtTimeInfinite;

    void updateCoinGem();
    void updateHeart();
    void ShowBuyHeart();

    void OnStartCountDown();
    void OnUpdateInfiniteHeart();
    static int TotalTimeHeartLeft();  // seconds left of today's free hour

    static void saveTimeAdsOnMap(int minutes);  // until the map's next free video

    void OnCreate() override { instance = *this; }
    void OnStart() override;
    void OnFrame() override;

private:
    struct Purse {
        int shown = 0;
        Tween counting;
    };
    void CountTo(int balance, Purse& purse, Text& text, Object& icon);
    void CheckInfiniteHeart();
    void ShowEndless(double seconds);
    void ShowCounted();

    Purse coins_, gems_;
    int shownSeconds_ = -1;
};
