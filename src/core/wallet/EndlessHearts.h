// Hearts are endless for an hour each afternoon, and whenever the player bought or was given some.
#pragma once

#include "core/state/GameSetting.h"

enum class HEART_INFINITE { FREE_HOUR, FREE_BY_IAP, NONE };  // why hearts are endless, if they are

struct EndlessHearts {
    static constexpr int kDay = 24 * 60 * 60;  // seconds; the most that presents add up to

    static int SecondsEndless();            // until hearts count again
    static HEART_INFINITE heartInfinite();  // why they are
    static int TotalTimeHeartLeft();        // seconds left of today's free hour

    static bool CanInfiniteHeart() { return GameSetting.costsNoHeart || SecondsEndless() > 0; }

    static void OnSetSeconds(int seconds);  // so long from now, not on top of what still runs
    static void ForgetIfOver();

private:
    friend struct Purse;
    // For so much longer: on top of what still runs, and after the free hour.
    static void OnAddSeconds(int seconds);
};
