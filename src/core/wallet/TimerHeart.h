// Gives lost hearts back, one after the other, also for the time in which nobody played. It lives as long as the game.
#pragma once

#include "core/rules/Reasons.h"
#include "engine/stage/Component.h"
#include "engine/store/WallClock.h"

enum class HEART_INFINITE { FREE_HOUR, FREE_BY_IAP, NONE };  // why they are, if they are

class TimerHeart final : public Component {
public:
    static inline Ref<TimerHeart> intance;

    static inline float timeCoutHeart = 1800;  // seconds until a heart is back
    static inline float timeLeft = 0;          // until the next one; 0 while all are there
    static inline bool isCoutingTimer = false;

    static inline bool isHeartAnimation = false;  // one was lost, and the map hasn't shown it yet

    // Hearts are endless for an hour each afternoon, and whenever the player bought or was given some. The clock is
    // only read while a top bar is shown: a level ends as it began, and none costs a heart before the map was seen.
    static inline HEART_INFINITE heartInfinite = HEART_INFINITE::FREE_HOUR;
    static inline bool stopTimeDaily = false;                    // the player's own outlast today's free hour
    static inline IAP_BUY_TYPE iapBuyType = IAP_BUY_TYPE::NONE;  // the purchase that brought them, until that was told
    static double CheckInfiniteHeart();                          // reads the clock; seconds until hearts count again
    static int TotalTimeHeartLeft();                             // seconds left of today's free hour
    static bool CanInfiniteHeart() { return heartInfinite != HEART_INFINITE::NONE; }
    static bool HasHeart();  // enough of them to play

    // With every purchase hearts are endless for a while, with the starter pack for a whole day.
    static void OnSetInfiniteHeart(bool isStarterPack);

    static void Sub_1Heart();   // a level was lost, or left
    static void updateState();  // catches up with the time since the last save
    static void FixTimeLeft();  // a fresh wait
    void SaveTime();

    void OnStart() override;
    void OnFrame() override;
    void OnAway(bool away) override;

private:
    static void Save();
    static void FollowClock();

    static inline DateTime countedUntil_;  // the moment for which timeLeft holds
};
