/*
 * Runs the coin jar's weekly cycle from one stored deadline at the end of a Sunday.
 * OnCheckTimePassed drives it: a jar whose week is over is emptied, which also forgets the
 * deadline, and a new deadline begins where none is set.
 */
#include "store/PantryJar.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "core/storage/TimeUtils.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameData.h"
#include "online/Purchases.h"
#include "store/StoreProduct.h"
#include "ui/localisation/LocalizationText.h"

namespace {
constexpr int kSunday = 0;
const Deadline kEndOfWeek{"TIME_PANTRY", PreferenceKey::Stays,
                          [] { return TimeUtils::GetNextWeekday(WallClock::Now(), kSunday).EndOfDay(); }};
}  // namespace

bool PantryJar::IsOpen() {
    return Purchases::service && GameConstan::Has(Feature::CoinJar) && Street::IsOpen(Restaurants[1]);
}

bool PantryJar::pantryPackAvailable() { return kEndOfWeek.SecondsLeft() > 0; }

// With 49 hours left, 49 / 24 is rounded up to "3 days"; exactly 24 hours still read "1 day", and
// less than that becomes a countdown.
std::string PantryJar::textCount() {
    constexpr double kDay = 24 * 60 * 60;
    const double left = std::max(kEndOfWeek.SecondsLeft(), 0.0);
    if (left < kDay) return TimeUtils::Countdown(left);
    const int days = static_cast<int>(std::ceil(left / kDay));
    return fmt::format("{} {}", days, LocalizationText::GetText(days == 1 ? "day" : "days"));
}

void PantryJar::OnCheckTimePassed() {
    const bool isOver = kEndOfWeek.Date() && !pantryPackAvailable();
    if (isOver && !Purchases::IsOwed(StoreProduct::Of(StoreProduct::Pantry).id))
        OnResetPantryPack();  // while a purchase is owed, the jar keeps its coins for the buyer
    // Must follow the reset, which forgets the date, so that one call both ends a week and begins
    // the next.
    if (!kEndOfWeek.Date()) kEndOfWeek.Begin();
}

void PantryJar::OnResetPantryPack() {
    GameData::totalCoinPantry = 0;
    wasEmptied = true;
    kEndOfWeek.Forget();
}
