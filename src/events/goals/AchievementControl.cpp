#include "events/goals/AchievementControl.h"

#include <algorithm>
#include <array>
#include <optional>
#include <string>
#include <vector>

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"
#include "core/storage/PreferenceKeys.h"
#include "core/storage/TimeUtils.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "engine/store/Preferences.h"
#include "events/goals/CountDeeds.h"
#include "events/goals/DailyTaskControl.h"
#include "events/goals/Streak.h"

namespace {
std::string Key(const std::string& what, AchievementType type) {
    return what + "Type" + std::to_string(static_cast<int>(type));
}
std::string BreakKey(AchievementType type) { return Key("RESET_SCORE_ACHIEVEMENT", type); }
std::string TierKey(int tier, AchievementType type) { return Key("ScoreLevel" + std::to_string(tier), type); }

// Three numbers of the achievement's row in the game database, one for each tier.
using Tiers = std::array<int, 3>;
constexpr std::array kTargets = {"Target1", "Target2", "Target3"};
constexpr std::array kShown = {"Shown1", "Shown2", "Shown3"};

std::optional<Tiers> Read(AchievementType type, const std::array<const char*, 3>& tiers) {
    const auto row = ConnectDB().Find("SELECT * FROM Achivement WHERE TypeAchievement = ?", static_cast<int>(type));
    if (!row) return {};
    return Tiers{row->Int(tiers[0]), row->Int(tiers[1]), row->Int(tiers[2])};
}

int CurrentTier(AchievementType type, const Tiers& targets) {
    for (const int tier : {1, 2})
        if (AchievementControl::GetScoreAchiment(type, tier) < targets[tier - 1]) return tier;
    return 3;
}

bool WaitsForItsReward(AchievementType type, const Tiers& targets) {
    const int score = AchievementControl::GetScoreAchiment(type);
    const int paid = AchievementControl::GetLevelDoneAchiment(type);
    for (const int tier : {1, 2, 3})
        if (score >= targets[tier - 1] && paid < tier) return true;
    return false;
}

int SinceTheBreak(AchievementType type) {
    int count = 0;
    for (const int tier : {1, 2, 3})
        if (tier >= Preferences::GetInt(BreakKey(type))) count += AchievementControl::GetScoreAchiment(type, tier);
    return count;
}

std::vector<AchievementType> TrophiesOf(Deed deed) {
    std::vector<AchievementType> trophies;
    for (const int number : Deeds::Of(deed, &Counted::trophies))
        trophies.push_back(static_cast<AchievementType>(number));
    return trophies;
}

void Refresh(AchievementType type, bool refresh) {
    if (refresh) AchievementControl::scoreIsToBeShown(type);
}

template <class Counts>
int CountLevels(int shop, Counts counts) {
    if (shop < 1 || shop > 9) return 0;
    const Restaurant& restaurant = RestaurantInShop(shop);
    int sum = 0;
    for (int level = restaurant.firstLevel; level <= restaurant.lastLevel; ++level)
        sum += counts(LevelStars::Of(level));
    return sum;
}
}  // namespace

int AchievementControl::GetScoreAchiment(AchievementType typeAchi, int level) {
    return Preferences::GetInt(level == 0 ? Key("Score", typeAchi) : TierKey(level, typeAchi));
}

void AchievementControl::SetScoreAchiment(AchievementType typeAchi, int numScore, int level, bool refresh) {
    Preferences::SetInt(level == 0 ? Key("Score", typeAchi) : TierKey(level, typeAchi), numScore);
    Refresh(typeAchi, refresh);
}

void AchievementControl::AddScoreAchiment(AchievementType typeAchi, int number, bool refresh) {
    PreferenceKeys::Add(Key("Score", typeAchi), number);
    Refresh(typeAchi, refresh);
}

void AchievementControl::AddScoreAchievement(AchievementType typeAchi, int number, bool refresh) {
    const auto targets = Read(typeAchi, kTargets);
    if (!targets) return;
    const int tier = CurrentTier(typeAchi, *targets);
    SetScoreAchiment(typeAchi, GetScoreAchiment(typeAchi, tier) + number, tier);
    const int shown = GetScoreAchiment(typeAchi);
    const bool brokeAfterATier = Preferences::HasKey(BreakKey(typeAchi)) && WaitsForItsReward(typeAchi, *targets);
    SetScoreAchiment(typeAchi, brokeAfterATier ? std::max(shown, SinceTheBreak(typeAchi)) : shown + number, 0, refresh);
}

void AchievementControl::GoOnAfterABreak(AchievementType typeAchi) {
    const auto targets = Read(typeAchi, kTargets);
    if (!targets || !Preferences::HasKey(BreakKey(typeAchi)) || WaitsForItsReward(typeAchi, *targets)) return;
    SetScoreAchiment(typeAchi, SinceTheBreak(typeAchi));
    Preferences::DeleteKey(BreakKey(typeAchi));
}

int AchievementControl::GetLevelDoneAchiment(AchievementType typeAchi) {
    return Preferences::GetInt(Key("LevelDone", typeAchi));
}
void AchievementControl::SetLevelDoneAchiment(AchievementType typeAchi, int levelDone) {
    Preferences::SetInt(Key("LevelDone", typeAchi), levelDone);
}

void AchievementControl::AchievementServeBurgers() { Deeds::Count(Deed::ServeBurger); }
void AchievementControl::AchievementServeCakes() { Deeds::Count(Deed::ServeCake); }
void AchievementControl::AchievementServeRolls() { Deeds::Count(Deed::ServeRoll); }
void AchievementControl::AchievementServeQuesadillas() { Deeds::Count(Deed::ServeQuesadilla); }
void AchievementControl::AchievementServeTaco() { Deeds::Count(Deed::ServeTaco); }
void AchievementControl::AchievementServeDonut() { Deeds::Count(Deed::ServeDonut); }
void AchievementControl::AchievementServeSandwich() { Deeds::Count(Deed::ServeSandwich); }
void AchievementControl::AchievementServePizza() { Deeds::Count(Deed::ServePizza); }
void AchievementControl::AchievementServeFish() { Deeds::Count(Deed::ServeFish); }
void AchievementControl::AchievementServeLobster() { Deeds::Count(Deed::ServeLobster); }
void AchievementControl::AchievementServeSudaes() { Deeds::Count(Deed::ServeSundae); }
void AchievementControl::AchievementServeFloats() { Deeds::Count(Deed::ServeFloat); }
void AchievementControl::AchievementAndDailyGoalTopping() { Deeds::Count(Deed::ServeTopping); }
void AchievementControl::AchievementDecorate() { Deeds::Count(Deed::Decorate); }

void AchievementControl::AchievementUseBooster(Booster booster) {
    Deeds::Count(Deed::UseBooster);
    if (GameSetting.isEndlessLv) return;
    if (const int its = About(booster).trophy) AddScoreAchiment(static_cast<AchievementType>(its), 1);
    if (const int its = About(booster).goal) DailyTaskControl::AddScoreDaily(static_cast<DailyType>(its), 1);
}

void AchievementControl::AchievementBuyUpgrade(int coins, int gems) {
    Deeds::Count(Deed::BuyUpgrade);
    Deeds::Count(Deed::PayForUpgrades, coins + gems * GameConstan::exchangeRate);
}

void AchievementControl::AchievementReachXStageTimes(int stage) {
    for (const AchievementType type : TrophiesOf(Deed::ReachRound)) {
        const auto stages = Read(type, kShown);
        const int shown = std::min(GetLevelDoneAchiment(type) + 1, 3);
        for (const int tier : {1, 2, 3}) {
            if (!stages || stages->at(tier - 1) != stage) continue;
            SetScoreAchiment(type, GetScoreAchiment(type, tier) + 1, tier);
            if (tier == shown) AddScoreAchiment(type, 1);
        }
    }
}

void AchievementControl::OnCheckAndResetAchievement(AchievementType achievementType) {
    const auto targets = Read(achievementType, kTargets);
    if (!targets) return;
    if (!WaitsForItsReward(achievementType, *targets)) SetScoreAchiment(achievementType, 0, 0, true);
    const int tier = CurrentTier(achievementType, *targets);
    SetScoreAchiment(achievementType, 0, tier);
    Preferences::SetInt(BreakKey(achievementType), tier);
}

void AchievementControl::OnCheckDay() {
    const Deadline day = TimeUtils::OnGetTimeAchievement();
    if (!day.IsDue()) return;
    Deeds::Break(Deed::WinInADay);
    day.Forget();
}

void AchievementControl::OnCheckHappiness() {
    const auto isCounted = [](AchievementType type) { return GetScoreAchiment(type) > 0; };
    if (!Streak::OfGoodMood().IsOver() || std::ranges::none_of(TrophiesOf(Deed::PleaseStaffAllDay), isCounted)) return;
    if (Preferences::HasKey("completed_all_happiness_tasks")) Preferences::DeleteKey("completed_all_happiness_tasks");
    else Deeds::Break(Deed::PleaseStaffAllDay);
}

int AchievementControl::CountAllStarsRestaurant(int restaurantId) {
    return CountLevels(restaurantId, [](int stars) { return stars; });
}

int AchievementControl::OnCountLevelTier(int idRestaurant, int tier) {
    return CountLevels(idRestaurant, [tier](int stars) { return stars >= tier ? 1 : 0; });
}

int AchievementControl::TotalStar(int idRestaurant) {
    if (idRestaurant < 1 || idRestaurant > Restaurants.back().id) return 0;
    return CountAllStarsRestaurant(Restaurants[static_cast<std::size_t>(idRestaurant) - 1].shop);
}
