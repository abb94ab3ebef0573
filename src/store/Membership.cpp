#include "store/Membership.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/storage/DataSyncUtils.h"
#include "core/storage/PreferenceKeys.h"
#include "core/storage/TimeUtils.h"
#include "engine/store/Preferences.h"
#include "online/Purchases.h"

namespace {
int Day() { return GameSetting.isTester ? 60 : 24 * 60 * 60; }
}  // namespace

std::string Membership::DayKey() const { return fmt::format("DayBuyVip{}", product.number + 1); }

int Membership::SecondsRun() const {
    const DateTime began = TimeUtils::OnGetDateTimeByKey(Preferences::GetString(DayKey()));
    return static_cast<int>(std::max(WallClock::Now() - began, 0.0));
}

// Under the product's name stands the last day whose gift was taken.
void Membership::Begin() const {
    DataSyncUtils::SetString(DayKey(), WallClock::Now().Text());
    DataSyncUtils::SetInt(product.id, 0);
}

bool Membership::IsRunning() const {
    return Purchases::service && Preferences::HasKey(DayKey()) && Purchases::service->Owns(product.id);
}

bool Membership::IsGiftDue() const { return IsRunning() && SecondsRun() / Day() > PreferenceKeys::Number(product.id); }

bool Membership::Any(bool (Membership::*isSo)() const) {
    return std::ranges::any_of(Product::All(), [isSo](const Product& one) {
        return one.kind == Product::Membership && (Membership{one}.*isSo)();
    });
}

int Membership::SecondsToNextGift() const { return Day() - SecondsRun() % Day(); }

bool Membership::TakeGift() const {
    if (!IsGiftDue()) return false;
    DataSyncUtils::SetInt(product.id, SecondsRun() / Day());
    return true;
}
