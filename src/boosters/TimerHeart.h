// Gives lost hearts back, one after the other, also for the time in which nobody played. It lives as long as the game.
#pragma once

#include "engine/stage/Component.h"

enum class HEART_INFINITE { FREE_HOUR, FREE_BY_IAP, NONE };  // why they are, if they are

class TimerHeart final : public Component {
public:
    static inline Ref<TimerHeart> intance;

    static inline float timeCoutHeart = 1800;  // seconds until a heart is back
    static inline float timeLeft = 0;          // until the next one; 0 while all are there
    static inline bool isCoutingTimer = false;

    static inline HEART_INFINITE heartInfinite = HEART_INFINITE::NONE;  // the map keeps an eye on it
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
};
