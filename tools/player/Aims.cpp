/*
 * Turns today's goals into advice on where to go, what to buy and which booster to use. Open lists
 * the goals not yet reached, Ask looks for a deed among them, and the methods of Aims combine that
 * with what the player owns and what the shops sell. Nothing is kept between calls, so an answer
 * holds for the moment it is asked for. Before the day's goals are picked, Open is empty and no
 * deed is asked for.
 */
#include "Aims.h"

#include <algorithm>

#include "Decorator.h"
#include "Shopping.h"
#include "Thrift.h"
#include "Wishes.h"
#include "boosters/BoostStopTime.h"
#include "core/rules/Deeds.h"
#include "core/state/GameSetting.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "events/goals/DailyData.h"
#include "events/goals/DailyTaskControl.h"
#include "map/LevelScreen.h"

namespace {
bool IsReached(DailyType goal) { return DailyTaskControl::GetScoreDaily(goal) >= DailyData::Of(goal).level2; }

std::vector<DailyType> Open() {
    if (!DailyData::isPicked) return {};
    std::vector<DailyType> goals = DailyData::Today();
    std::erase_if(goals, IsReached);
    return goals;
}

// Whether an open goal asks for this deed; with a booster, for that one and no other.
bool Ask(Deed deed, std::optional<Booster> with = {}) {
    return std::ranges::any_of(Open(), [deed, with](DailyType goal) {
        const Counted* counted = Deeds::ForGoal(static_cast<int>(goal));
        // The boosters must match even when none is given: a goal that names one is then passed
        // over.
        return counted && counted->deed == deed && counted->booster == with;
    });
}
}  // namespace

bool Aims::HasPrizeToFetch() {
    // Goes through Today and not Open, which has dropped the goals that are reached.
    return DailyData::isPicked && std::ranges::any_of(DailyData::Today(), [](DailyType goal) {
               return IsReached(goal) && DailyTaskControl::GetLevelDoneDaily(goal) == 0;
           });
}

const Restaurant* Aims::Night() {
    if (!HasTicketsFor(1)) return nullptr;
    for (const DailyType goal : Open())
        if (const Restaurant* night = DailyData::NightFor(DailyData::Of(goal))) return night;
    return nullptr;
}

bool Aims::WantsDecoration() { return Ask(Deed::Decorate); }
bool Aims::WantsFastCooking() { return Ask(Deed::UseBooster, Booster::FastCooking); }
bool Aims::MayNotLose() { return Ask(Deed::WinInARow); }

int Aims::LevelBesideShop(int next) {
    const bool wantsUpgrade = Ask(Deed::BuyUpgrade);
    if (next == 0 || (!wantsUpgrade && !WantsDecoration())) return next;
    // An upgrade comes before decoration: if both are asked for, just a shop with a next purchase
    // counts.
    const auto sells = [wantsUpgrade](const Restaurant& one) {
        return Street::IsOpen(one) && (wantsUpgrade ? NextPurchase(one) != nullptr : CanAffordDecoration(one));
    };
    if (sells(RestaurantOfLevel(next))) return next;
    // Searches downwards from the lower of the two limits: with 45 and 40, from 40. Levels that
    // have the most stars are passed over. If none fits, next stays the answer.
    for (int level = std::min(GameConstan::GetLevelOpen(), GameConstan::GetLevelUnlock()); level > 0; --level)
        if (LevelStars::Of(level) < LevelStars::kMost && sells(RestaurantOfLevel(level))) return level;
    return next;
}

const Restaurant* Aims::OlderStreet(int next) {
    // next may be 0; the street of level 1 then counts as the present one.
    const Restaurant& here = RestaurantOfLevel(std::max(next, 1));
    if (PriceOfNext(here) != 0 || SellsLooks(here)) return nullptr;
    for (const Restaurant& one : Restaurants)
        if (Street::IsOpen(one) && (NextPurchase(one) || WantsToDecorate(one, false))) return &one;
    return nullptr;
}

PreLevelBoost* Aims::Booster(const LevelScreen& screen) {
    const bool isFastCooking = WantsFastCooking();
    // Fast cooking goes first: if it is asked for, no other booster will do, even when another
    // goal takes any. Otherwise the first one unlocked and in stock is taken.
    if (!isFastCooking && !Ask(Deed::UseBooster)) return nullptr;
    for (const Ref<PreLevelBoost>& booster : screen.boosters)
        if (!booster->imageLock->IsActive() && GameConstan::GetBooster(booster->kind.id) > 0 &&
            (!isFastCooking || booster->kind.id == Booster::FastCooking))
            return booster.Get();
    return nullptr;
}

const Object* Aims::BoosterInPlay() {
    // Daily goals count no boosters in a night shift.
    if (GameSetting.isEndlessLv || WishesAtCounter().size() < 2) return nullptr;
    for (const BoosterRow& row : Boosters) {
        const Ref<InPlayBoost>& button = InPlayBoost::buttons[row.id];
        // The button may be missing or hidden. Ask comes last, as it lists the open goals anew
        // each time.
        if (button && button->IsActive() && GameConstan::GetBooster(row.id) > 0 && Ask(Deed::UseBooster, row.id))
            return &button->object;
    }
    return nullptr;
}
