/*
 * Keeps a stored count of videos and two stored days: when one was last counted, and when the
 * day's videos were closed. Closing forgets the count, so from then on kUsedUp alone keeps the day
 * closed.
 */
#include "ads/VideosOfTheDay.h"

#include "ads/NextVideo.h"
#include "core/state/GameSetting.h"
#include "core/storage/OnceADay.h"
#include "core/storage/Stored.h"

namespace {
Stored<int> seen{"numberWatchAdsOnMapInDay", PreferenceKey::Stays};
const OnceADay kLastSeen{"day_wacth_ads", PreferenceKey::Stays};
const OnceADay kUsedUp{"dayWatchAdsOnMapInDay", PreferenceKey::Stays};

void ForgetOtherDays() {
    if (kLastSeen.IsDue()) seen.Forget();
}
}  // namespace

// A player who has seen all of the day's videos, and wasn't told so yet, gets one more on coming back.
void VideosOfTheDay::dailySpine() {
    ForgetOtherDays();
    const int most = GameSetting.NumberWatchAds;
    if (seen.IsThere() && seen == most) seen = most - 1;
}

bool VideosOfTheDay::CloseIfUsedUp() {
    ForgetOtherDays();
    if (seen < GameSetting.NumberWatchAds && kUsedUp.IsDue()) return false;
    const DateTime now = WallClock::Now();
    // At 22:45 this is 1440 - 1320 - 45 = 75 minutes.
    const int untilMidnight = 24 * 60 - 60 * now.hour - now.minute;
    saveTimeAdsOnMap(GameSetting._isTestMode ? 1 : untilMidnight);
    return true;
}

void VideosOfTheDay::CountOne() {
    // Marks the day without clearing an older count, so ForgetOtherDays must have run first on a
    // new day.
    kLastSeen.Note();
    seen += 1;
}

void VideosOfTheDay::saveTimeAdsOnMap(int minutes) {
    NextVideo.Begin(WallClock::Now() + 60 * minutes);
    kUsedUp.Note();
    seen.Forget();
}
