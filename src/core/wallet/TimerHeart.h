// Gives lost hearts back, one after the other, also for the time in which nobody played; and knows when hearts are
// endless. It lives as long as the game.
#pragma once

#include "core/rules/Reasons.h"
#include "core/state/GameSetting.h"
#include "core/state/Remembered.h"
#include "core/storage/Stored.h"
#include "engine/stage/Component.h"
#include "engine/store/WallClock.h"

enum class HEART_INFINITE { FREE_HOUR, FREE_BY_IAP, NONE };  // why hearts are endless, if they are

class TimerHeart final : public Component {
public:
    static inline Ref<TimerHeart> intance;

    static constexpr const float& timeCoutHeart = GameSetting.timeCoutHeart;
    static inline Remembered<float> timeLeft;  // seconds until the next heart; 0 while all are there
    static bool isCoutingTimer() { return timeLeft > 0; }

    // Five hearts instead of three. Today all players have them.
    static inline Stored<bool> hasRoomForFive{"BoostShopHeart", PreferenceKey::Device};

    static inline Remembered<bool> isHeartAnimation;  // a heart was lost, and the map hasn't shown it yet
    // A heart was lost for the first time, and the cook will explain it on the map.
    static bool LosesFirst();

    // Hearts are endless for an hour each afternoon, and whenever the player bought or was given some.
    static int SecondsEndless();            // until hearts count again
    static HEART_INFINITE heartInfinite();  // why they are
    static int TotalTimeHeartLeft();        // seconds left of today's free hour

    static bool CanInfiniteHeart() { return GameSetting.costsNoHeart || SecondsEndless() > 0; }
    static int Missing();    // 0 or less: the player has all of them
    static int ForSale();    // those that are missing; none while hearts are endless
    static bool BuyAll();    // that are missing, for gems. False: there are too few of those
    static bool HasHeart();  // enough of them to play

    // Hearts are endless for so much longer: on top of what still runs, and after the free hour.
    static void OnAddSeconds(int seconds);
    static void OnSetSeconds(int seconds);               // so long from now, not on top of what still runs
    static void OnSetInfiniteHeart(bool isStarterPack);  // the endless hearts that come with a purchase
    // The purchase that brought hearts, until a popup has told the player.
    static inline Remembered<IAP_BUY_TYPE> iapBuyType{IAP_BUY_TYPE::NONE};

    static void Sub_1Heart();   // a level was lost, or left
    static void updateState();  // catches up with the time since the last save
    static void FollowPurse();  // the clock runs while hearts are missing
    static void FixTimeLeft();  // the wait for the next heart begins anew
    void SaveTime();

    void OnStart() override;
    void OnFrame() override;
    void OnAway(bool away) override;

private:
    static void Save();
    static void FollowClock();

    static inline Remembered<DateTime> countedUntil_;  // the moment for which timeLeft holds
};
