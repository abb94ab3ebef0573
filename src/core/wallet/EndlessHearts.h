// Hearts are endless for an hour each afternoon, and whenever the player bought or was given some.
#pragma once

#include "core/state/GameSetting.h"

enum class HEART_INFINITE { FREE_HOUR, FREE_BY_IAP, NONE };  // why hearts are endless, if they are

struct EndlessHearts {
    static constexpr int kDay = 24 * 60 * 60;  // seconds; the most that presents add up to

    static int SecondsEndless();            // seconds until levels cost hearts again
    static HEART_INFINITE heartInfinite();  // why hearts are endless now
    static int TotalTimeHeartLeft();        // seconds left of today's free hour

    static bool CanInfiniteHeart() { return GameSetting.costsNoHeart || SecondsEndless() > 0; }

    static void OnSetSeconds(int seconds);  // hearts are endless for so long from now, whatever was left before
    static void ForgetIfOver();

private:
    friend struct Purse;
    // Hearts are endless for so much longer: on top of what is left, and after the free hour.
    static void OnAddSeconds(int seconds);
};
