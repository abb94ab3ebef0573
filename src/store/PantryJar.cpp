#include "store/PantryJar.h"

#include <fmt/format.h>

#include <cmath>

#include "core/storage/DataSyncUtils.h"
#include "core/storage/TimeUtils.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameData.h"
#include "engine/store/Preferences.h"
#include "online/Purchases.h"
#include "store/Products.h"
#include "ui/localisation/LocalizationText.h"

namespace {
constexpr const char* kEnd = "TIME_PANTRY";
}  // namespace

bool PantryJar::IsOpen() {
    constexpr int kFirstLevel = 16;
    return Purchases::service && GameData::OnGetLevel() >= kFirstLevel && GameConstan::GetLevelUnlock() >= kFirstLevel;
}

void PantryJar::OnCheckTimePassed() {
    constexpr int kSunday = 0;
    constexpr double kDay = 24 * 60 * 60;
    const DateTime now = WallClock::Now();
    auto end = DateTime::Parse(Preferences::GetString(kEnd));
    if (!end) {
        end = TimeUtils::GetNextWeekday(now, kSunday).EndOfDay();
        Preferences::SetString(kEnd, end->Text());
    }
    const double left = *end - now;
    if (left <= 0) {
        pantryPackAvailable = false;
        if (!Purchases::IsOwed(Product::Of(Product::Pantry).id))
            OnResetPantryPack();  // else its coins wait for their buyer
        return;
    }
    const int days = static_cast<int>(std::ceil(left / kDay));
    textCount = left < kDay ? TimeUtils::GetTimeString("%hh:%mm:%ss", static_cast<int>(left))
                            : fmt::format("{} {}", days, LocalizationText::GetText(days == 1 ? "ui_54" : "ui_55"));
    pantryPackAvailable = true;
}

void PantryJar::OnResetPantryPack() {
    GameData::totalCoinPantry(0);
    pantryPackAvailable = false;
    DataSyncUtils::SetInt("first_time_unlock_pantry", 1);
    DataSyncUtils::DeleteKey(kEnd);
}
