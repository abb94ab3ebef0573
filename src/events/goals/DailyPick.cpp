// Picks a day's three goals: only goals that the player can reach.
#include <algorithm>

#include "ads/RewardedVideos.h"
#include "core/rules/Deeds.h"
#include "core/state/GameSetting.h"
#include "core/streets/PlayersWay.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Payment.h"
#include "core/wallet/SupportEndless.h"
#include "engine/store/Chance.h"
#include "engine/store/Preferences.h"
#include "events/goals/DailyData.h"
#include "events/goals/ForSale.h"
#include "numbers/Menu.h"
#include "numbers/MenuController.h"
#include "online/Purchases.h"

namespace {
// Easy, normal and hard goals each have two that ask for won levels: the one listed here, and a longer one. A player
// with nearly all stars finds few new levels, and gets only the longer ones.
constexpr DailyType kWhileStarsAreLeft[] = {DailyType::WinAFewLevels, DailyType::WinSomeLevels,
                                            DailyType::WinManyLevels};

bool HasStarsToWin() { return LevelStars::All() < LevelStars::kMost * (Restaurants.back().firstLevel - 1); }

int BoostersForEvenings() {
    int sum = 0;
    for (const BoosterRow& row : Boosters)
        if (row.use == BoosterRow::ForEvening && GameConstan::Knows(row.id)) sum += GameConstan::GetBooster(row.id);
    return sum;
}

// Whether guests in the newest street order toppings by now, so that nobody has to go back to an older street for them.
bool HasToppings() {
    const int newest = PlayersWay::Newest();
    const Restaurant& street = RestaurantOfLevel(newest);
    const Menu::Evening first = Menu::Read(street).FirstWith(ToppingsIn(street));
    return first.level > 0 && first.level <= newest;
}

// Whether the player has learnt what the goal asks for, and has or can buy what it takes.
bool CanDo(Deed deed, int times) {
    switch (Deeds::About(deed).needs) {
        case DeedRow::Evenings: return true;
        case DeedRow::Toppings: return HasToppings();
        case DeedRow::Stock: return GameConstan::Knows(Booster::DoubleCoins) && BoostersForEvenings() >= times;
        case DeedRow::Upgrades:
            return GameConstan::Knows(Feature::Upgrades) && !MenuController::CheckLevelUpgradeAll() &&
                   Payment::CountOutright(ForSale::upgrades()) >= times;
        case DeedRow::Looks:
            return GameConstan::Knows(Feature::FirstPiece) && Payment::CountOutright(ForSale::decorations()) >= times;
        case DeedRow::Staff: return GameConstan::Knows(Feature::HappyTeam);
        case DeedRow::Videos: return RewardedVideos::service != nullptr;
        case DeedRow::Money: return Purchases::service != nullptr;
    }
    return true;
}

bool HasItsEndlessMode(const DailyObject& goal) {
    return GameConstan::Knows(Feature::NightShift) && SupportEndless::GetTicketEndless() > 0 &&
           DailyData::NightFor(goal);
}

// A goal asks for a booster only when the player has used one before, and has enough of them.
bool HasItsBooster(const BoosterRow& booster, int times) {
    const std::string_view practice = booster.practice.empty() ? booster.lesson : booster.practice;
    return GameConstan::Knows(practice) && GameConstan::GetBooster(booster.id) >= times;
}

bool IsForGuests(const DailyObject& goal) {
    const Counted* counted = Deeds::ForGoal(static_cast<int>(goal.dailyType));
    return counted && counted->deed == Deed::ServeGuest;
}

// A day's three goals ask for different things, and no more than one of them takes a ticket for a night shift.
bool IsAlike(const DailyObject& one, const DailyObject& other) {
    const auto excludes = [](const DailyObject& goal, const DailyObject& more) {
        return std::ranges::count(goal.excludeID, static_cast<int>(more.dailyType)) > 0;
    };
    return excludes(one, other) || excludes(other, one) || (one.IsEndLess == 1 && other.IsEndLess == 1) ||
           (IsForGuests(one) && IsForGuests(other));
}
}  // namespace

const Restaurant* DailyData::NightFor(const DailyObject& goal) {
    if (goal.IsEndLess != 1) return nullptr;
    const Counted* counted = Deeds::ForGoal(static_cast<int>(goal.dailyType));
    const auto night = std::find_if(Restaurants.rbegin(), Restaurants.rend(), [counted](const Restaurant& one) {
        return (!counted || counted->CountsIn(one)) && SupportEndless::CheckUnlockEndless(one.Endless());
    });
    return night == Restaurants.rend() ? nullptr : &*night;
}

bool DailyData::CanBeReached(const DailyObject& goal) {
    if (GameConstan::GetLevelOpen() < goal.unlockAt) return false;
    if (std::ranges::count(kWhileStarsAreLeft, goal.dailyType) > 0 && !HasStarsToWin()) return false;
    const Counted* counted = Deeds::ForGoal(static_cast<int>(goal.dailyType));
    if (!counted) return false;
    const bool isNear =
        goal.IsEndLess == 1 ? HasItsEndlessMode(goal) : counted->CountsIn(RestaurantOfLevel(PlayersWay::Newest()));
    if (!isNear) return false;
    return counted->booster ? HasItsBooster(About(*counted->booster), goal.level2) : CanDo(counted->deed, goal.level2);
}

void DailyData::Pick() {
    if (!newGoals.IsThere()) {
        isFirstDay = true;
        Load();
    }
    newGoals.Note();
    std::vector<const DailyObject*> today;
    // The hard goal comes first. Drawn last, it would ask for the same as another one on two of five first days.
    for (const auto& [pick, day] : {std::pair(&hard, "hard"), {&normal, "normal"}, {&easy, "easy"}}) {
        std::vector<const DailyObject*> goals;
        const DailyObject* picked = nullptr;  // the goal to serve guests, if no other can be picked
        for (const DailyObject& goal : listDaily) {
            if (goal.day != day) continue;
            if (IsForGuests(goal)) picked = &goal;
            if (CanBeReached(goal) &&
                std::ranges::none_of(today, [&goal](const DailyObject* other) { return IsAlike(goal, *other); }))
                goals.push_back(&goal);
        }
        if (!goals.empty()) picked = Chance::Pick(goals);
        if (!picked) continue;  // the game database lacks all goals of this kind
        today.push_back(picked);
        *pick = static_cast<int>(picked->dailyType);
    }
    isPicked = true;
}
