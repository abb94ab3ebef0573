// Which three goals a day gets: only such as the player can reach.
#include <algorithm>

#include "ads/RewardedVideos.h"
#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
#include "core/storage/OnceADay.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Payment.h"
#include "core/wallet/SupportEndless.h"
#include "engine/store/Chance.h"
#include "engine/store/Preferences.h"
#include "events/goals/AchievementControl.h"
#include "events/goals/DailyData.h"
#include "events/goals/ForSale.h"
#include "numbers/MenuController.h"

namespace {
constexpr struct {
    const char* key;
    std::initializer_list<int> goals;
    int always;  // guests to serve: when nothing else is left
} kPools[] = {
    {"rHard", {19, 20, 21, 22, 23, 24, 25, 26, 49, 50, 51, 52, 53, 54, 55, 56, 57, 58, 59}, 22},  // has least to choose
    {"rNormal", {10, 11, 12, 13, 14, 15, 16, 17, 18, 38, 39, 40, 41, 42, 43, 44, 45, 46, 47, 48}, 13},
    {"rEasy", {1, 2, 3, 4, 5, 6, 7, 8, 9, 28, 29, 30, 31, 32, 33, 34, 35, 36, 37}, 4},
};
static_assert(kPools[0].goals.size() + kPools[1].goals.size() + kPools[2].goals.size() == kDailyGoals - 1,
              "each daily goal but 27, which no day asks for, has its place above");

// As many stars as there are before the last restaurant: from then on the other goals about won levels will do.
bool HasStarsToWin() {
    int stars = 0;
    for (const Restaurant& restaurant : Restaurants) stars += AchievementControl::TotalStar(restaurant.id);
    return stars < LevelStars::kMost * (Restaurants.back().firstLevel - 1);
}

int BoostersForEvenings() {
    int sum = 0;
    for (const BoosterRow& row : Boosters)
        if (row.use == BoosterRow::ForEvening && GameConstan::Knows(row.id)) sum += GameConstan::GetBooster(row.id);
    return sum;
}

const struct {
    std::vector<int> goals;
    const char* lesson;  // must have been learnt
    bool (*isPossible)() = nullptr;
    int (*stock)() = nullptr;  // at least as many as it asks for must be there, or paid for with what is in the purse
} kGates[] = {
    {{3, 12},
     "TutorialUpgrade",
     [] { return !MenuController::CheckLevelUpgradeAll(); },
     [] { return Payment::CountOutright(ForSale::upgrades()); }},
    {{21}, "TutorialDecorate", nullptr, [] { return Payment::CountOutright(ForSale::decorations()); }},
    {{5, 14, 23}, nullptr, HasStarsToWin},
    {{8}, nullptr, [] { return RewardedVideos::service != nullptr; }},
    {{7}, "TUTORIAL_DAILY_HAPPINESS"},
    {{1, 10, 19}, "TutorialLevel6", nullptr, BoostersForEvenings},
};

// Somebody has a ticket, and has paid for the night shift of that restaurant, or of any.
bool HasItsEndlessMode(const DailyObject& goal) {
    const int shop = DailyData::ShopOf(goal.dailyType);
    return GameConstan::Knows(Feature::NightShift) && SupportEndless::GetTicketEndless() > 0 &&
           std::ranges::any_of(Restaurants, [shop](const Restaurant& one) {
               return (shop == 0 || shop == one.shop) && SupportEndless::CheckUnlockEndless(one.Endless());
           });
}

// A goal asks for a booster only when the player has used one before, and has enough of them.
bool HasItsBooster(const DailyObject& goal) {
    const auto* row = std::ranges::find(Boosters, static_cast<int>(goal.dailyType), &BoosterRow::goal);
    return row == std::end(Boosters) ||
           (GameConstan::HasTriedBooster(row->id) && GameConstan::GetBooster(row->id) >= goal.level2);
}

const DailyObject& Goal(int number) { return DailyData::Of(static_cast<DailyType>(number)); }
bool IsForNight(int goal) { return Goal(goal).IsEndLess == 1; }

bool CanBeReached(int number) {
    const DailyObject& goal = Goal(number);
    if (goal.dailyType == DailyType{} || GameConstan::GetLevelOpen() < goal.unlockAt) return false;
    if (IsForNight(number) && !HasItsEndlessMode(goal)) return false;
    if (!HasItsBooster(goal)) return false;
    return std::ranges::all_of(kGates, [number, &goal](const auto& gate) {
        if (std::ranges::count(gate.goals, number) == 0) return true;
        return (!gate.lesson || Preferences::HasKey(gate.lesson)) && (!gate.isPossible || gate.isPossible()) &&
               (!gate.stock || gate.stock() >= goal.level2);
    });
}

bool IsForGuests(int goal) {
    return std::ranges::any_of(kPools, [goal](const auto& pool) { return pool.always == goal; });
}

// Three kinds of things to do are more fun than one; and one ticket is enough for a day.
bool IsAlike(int one, int other) {
    const auto excludes = [](int goal, int more) { return std::ranges::count(Goal(goal).excludeID, more) > 0; };
    return excludes(one, other) || excludes(other, one) || (IsForNight(one) && IsForNight(other)) ||
           (IsForGuests(one) && IsForGuests(other));
}
}  // namespace

void DailyData::Pick() {
    if (!Preferences::HasKey("TimeDaily")) {
        Preferences::SetInt(kFirstDay, 1);
        Load();
    }
    OnceADay{"TimeDaily"}.Note();
    std::vector<int> today;
    for (const auto& pool : kPools) {
        std::vector<int> goals = pool.goals;
        std::erase_if(goals, [&today](int goal) {
            return !CanBeReached(goal) ||
                   std::ranges::any_of(today, [goal](int other) { return IsAlike(goal, other); });
        });
        today.push_back(goals.empty() ? pool.always : Chance::Pick(goals));
        Preferences::SetInt(pool.key, today.back());
    }
    Preferences::SetInt("DailyTask", 1);
}
