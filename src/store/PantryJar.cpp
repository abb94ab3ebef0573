#include "store/PantryJar.h"

#include <fmt/format.h>

#include <cmath>

#include "core/rules/Restaurants.h"
#include "core/storage/TimeUtils.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameData.h"
#include "engine/store/Preferences.h"
#include "online/Purchases.h"
#include "store/StoreProduct.h"
#include "ui/localisation/LocalizationText.h"

namespace {
Deadline EndOfWeek() {
    constexpr int kSunday = 0;
    return {"TIME_PANTRY", TimeUtils::GetNextWeekday(WallClock::Now(), kSunday).EndOfDay()};
}
}  // namespace

bool PantryJar::IsOpen() {
    return Purchases::service && GameConstan::Has(Feature::CoinJar) &&
           GameConstan::GetLevelUnlock() > Restaurants.front().lastLevel;
}

void PantryJar::OnCheckTimePassed() {
    constexpr double kDay = 24 * 60 * 60;
    const Deadline end = EndOfWeek();
    if (!end.Date()) end.Begin();
    const double left = end.SecondsLeft();
    if (left <= 0) {
        pantryPackAvailable = false;
        if (!Purchases::IsOwed(StoreProduct::Of(StoreProduct::Pantry).id))
            OnResetPantryPack();  // else the jar's coins wait for their buyer
        return;
    }
    const int days = static_cast<int>(std::ceil(left / kDay));
    textCount = left < kDay ? TimeUtils::GetTimeString("%hh:%mm:%ss", static_cast<int>(left))
                            : fmt::format("{} {}", days, LocalizationText::GetText(days == 1 ? "day" : "days"));
    pantryPackAvailable = true;
}

void PantryJar::OnResetPantryPack() {
    GameData::totalCoinPantry(0);
    pantryPackAvailable = false;
    Preferences::SetInt("first_time_unlock_pantry", 1);
    EndOfWeek().Forget();
}
