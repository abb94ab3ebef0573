// Gives lost hearts back, one after the other, also for the time in which nobody played. It lives as long as the game.
#pragma once

#include "core/rules/Reasons.h"
#include "core/state/Remembered.h"
#include "core/wallet/EndlessHearts.h"
#include "engine/stage/Component.h"
#include "engine/store/WallClock.h"

class TimerHeart final : public Component, public EndlessHearts {
public:
    static inline Ref<TimerHeart> intance;

    static constexpr const float& timeCoutHeart = GameSetting.timeCoutHeart;
    static inline Remembered<float> timeLeft;  // seconds until the next heart; 0 while the player has all hearts
    static bool isCoutingTimer() { return timeLeft > 0; }

    static inline Remembered<bool> isHeartAnimation;  // a heart was lost, and the map hasn't shown it yet
    // A heart was lost for the first time, and the cook will explain it on the map.
    static bool LosesFirst();

    static int Missing();    // 0 or less: the player has all of them
    static int ForSale();    // the missing hearts that can be bought; 0 while hearts are endless
    static bool BuyAll();    // buys all missing hearts for gems. False: the player has too few gems
    static bool HasHeart();  // the player has a heart to play with, or endless ones

    static void OnSetInfiniteHeart(bool isStarterPack);  // the endless hearts that come with a purchase
    // The kind of purchase that brought endless hearts, until a popup has told the player.
    static inline Remembered<IAP_BUY_TYPE> iapBuyType{IAP_BUY_TYPE::NONE};

    static void Sub_1Heart();   // a level was lost, or left
    static void updateState();  // counts the hearts that came while the game was closed, or the clock was changed
    void SaveTime();

    void OnStart() override;
    void OnFrame() override;
    void OnAway(bool away) override;

private:
    static void Save();
    static void FollowClock();
    static void FollowPurse();  // starts the clock when hearts are missing, and stops it when all are there

    static inline Remembered<DateTime> countedUntil_;  // the moment for which timeLeft holds
};
