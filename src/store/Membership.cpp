#include "store/Membership.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/storage/PreferenceKeys.h"
#include "core/storage/TimeUtils.h"
#include "engine/store/Preferences.h"
#include "online/Purchases.h"

namespace {
int Day() { return GameSetting.isTester ? 60 : 24 * 60 * 60; }
}  // namespace

std::string Membership::DayKey() const { return fmt::format("DayBuyVip{}", product.number + 1); }

int Membership::SecondsRun() const {
    const DateTime now = WallClock::Now();
    const double run = now - StoredDate(DayKey()).value_or(now);
    if (run < 0) Begin();  // the clock was ahead then
    return static_cast<int>(std::max(run, 0.0));
}

// The key with the product's name holds the last day whose gift was taken. 0: none yet.
void Membership::Begin() const {
    Preferences::SetString(DayKey(), WallClock::Now().Text());
    Preferences::SetInt(product.id, 0);
}

bool Membership::IsRunning() const {
    return Purchases::service && Preferences::HasKey(DayKey()) && Purchases::service->Owns(product.id);
}

bool Membership::IsGiftDue() const {
    if (!IsRunning()) return false;
    const int today = SecondsRun() / Day();
    const int taken = PreferenceKeys::Number(product.id);
    if (taken > today) Preferences::SetInt(product.id, today);  // the clock was ahead: the next comes tomorrow
    return today > taken;
}

bool Membership::Any(bool (Membership::*isSo)() const) {
    return std::ranges::any_of(StoreProduct::All(), [isSo](const StoreProduct& one) {
        return one.kind == StoreProduct::Membership && (Membership{one}.*isSo)();
    });
}

int Membership::SecondsToNextGift() const { return Day() - SecondsRun() % Day(); }

bool Membership::TakeGift() const {
    if (!IsGiftDue()) return false;
    Preferences::SetInt(product.id, SecondsRun() / Day());
    return true;
}
