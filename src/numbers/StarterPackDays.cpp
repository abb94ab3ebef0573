#include "numbers/StarterPackDays.h"

#include "core/state/GameSetting.h"
#include "core/storage/DataSyncUtils.h"
#include "core/storage/GameDatabase.h"

namespace {
constexpr int kMonday = 3;  // where the days begin in the table
constexpr int kDays = 7;
}  // namespace

void CheckOfferStarterPack() {
    int moreDays = 0;  // without a break, up to the end of the week
    if (const auto week = ConnectDB().Find("SELECT * FROM TimeOfferStarterPack WHERE Level = ?", 1)) {
        const Field times[] = {&GameSetting.FirstTimeOffer, &GameSetting.showCountDown};
        Fill(times, *week, kMonday + kDays);

        const int today = (WallClock::Now().Weekday() + kDays - 1) % kDays;
        const auto isOffered = [&](int day) { return day < kDays && week->Int(kMonday + day) == 1; };
        if (week->Int(1) != 0 && isOffered(today)) {
            GameSetting.HasOffer = true;
            while (isOffered(today + moreDays + 1)) ++moreDays;
        }
    }

    DataSyncUtils::SetString("HasOffer", GameSetting.HasOffer ? "true" : "false");
    const Deadline offer = StarterPackOffer(moreDays);
    if (!GameSetting.HasOffer) offer.Forget();
    else if (offer.IsDue()) offer.Begin();  // there was none, or it is last week's
}

Deadline StarterPackOffer(int moreDays) { return {"TimePack", WallClock::Now().PlusDays(moreDays)}; }
