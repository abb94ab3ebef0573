#include "numbers/StarterPackDays.h"

#include "core/storage/GameDatabase.h"
#include "engine/store/Preferences.h"

namespace {
constexpr std::array kWeek = {"Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday", "Sunday"};
constexpr int kDays = std::size(kWeek);

Stored<std::string> isOfferedToday{"HasOffer", PreferenceKey::Travels};  // only the account reads it
}  // namespace

void CheckOfferStarterPack() {
    OfferOfToday->HasOffer = false;  // the game may be open since yesterday, so the offer is read anew
    int moreDays = 0;                // days after today with the offer, up to the first day without
    if (const auto week = FindRow("TimeOfferStarterPack", "Level", 1)) {
        const Field times[] = {{"Start", &OfferOfToday->FirstTimeOffer}, {"Countdown", &OfferOfToday->showCountDown}};
        Fill(times, *week);

        const int today = (WallClock::Now().Weekday() + kDays - 1) % kDays;
        const auto isOffered = [&](int day) { return day < kDays && week->Int(kWeek[day]) == 1; };
        if (week->Int("On") != 0 && isOffered(today)) {
            OfferOfToday->HasOffer = true;
            while (isOffered(today + moreDays + 1)) ++moreDays;
        }
    }

    isOfferedToday = OfferOfToday->HasOffer ? "true" : "false";
    const DateTime last = WallClock::Now().PlusDays(moreDays);
    if (!OfferOfToday->HasOffer) StarterPackOffer.Forget();
    else if (StarterPackOffer.IsDue() || Deadline::IsTooLate(StarterPackOffer.Date(), last))
        StarterPackOffer.Begin(last);  // so far there was no offer, or only last week's
}
