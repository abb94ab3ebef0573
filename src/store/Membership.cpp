/*
 * Counts a membership's days from its stored start and compares them with the day of the last gift
 * taken. Begin writes both values, TakeGift moves the second one up, and FollowClock repairs them
 * after the clock was set back.
 */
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
    // A missing or future start counts as 0 seconds.
    return static_cast<int>(std::max(now - StoredDate(DayKey()).value_or(now), 0.0));
}

// Whole days only: a tester's day has 60 seconds, so 150 seconds make day 2.
int Membership::Today() const { return SecondsRun() / Day(); }

void Membership::FollowClock() {
    for (const StoreProduct& one : StoreProduct::All()) {
        if (one.kind != StoreProduct::Membership) continue;
        const Membership its{one};
        if (StoredDate(its.DayKey()) > WallClock::Now()) its.Begin();
        // Otherwise a gift day ahead of today would hold back gifts until the count caught up.
        if (PreferenceKeys::Number(one.id) > its.Today()) Preferences::SetInt(one.id, its.Today());
    }
}

// The key with the product's name holds the last day whose gift was taken. 0: the player has taken none yet.
void Membership::Begin() const {
    Preferences::SetString(DayKey(), WallClock::Now().Text());
    Preferences::SetInt(product.id, 0);
}

bool Membership::IsRunning() const {
    return Purchases::service && Preferences::HasKey(DayKey()) && Purchases::service->Owns(product.id);
}

// Day 0 brings no gift, and missed days don't add up: taking one on day 3 stores 3.
bool Membership::IsGiftDue() const { return IsRunning() && Today() > PreferenceKeys::Number(product.id); }

bool Membership::Any(bool (Membership::*isSo)() const) {
    return std::ranges::any_of(StoreProduct::All(), [isSo](const StoreProduct& one) {
        return one.kind == StoreProduct::Membership && (Membership{one}.*isSo)();
    });
}

// After 25 hours, one hour of the new day is gone and 23 remain.
int Membership::SecondsToNextGift() const { return Day() - SecondsRun() % Day(); }

bool Membership::TakeGift() const {
    if (!IsGiftDue()) return false;
    Preferences::SetInt(product.id, Today());
    return true;
}
