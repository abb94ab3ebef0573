#include "events/goals/AchievementControl.h"

#include <algorithm>
#include <array>
#include <optional>
#include <vector>

#include "core/rules/Restaurants.h"
#include "core/storage/GameDatabase.h"
#include "core/storage/Stored.h"
#include "core/storage/TimeUtils.h"
#include "core/wallet/LevelStars.h"
#include "events/goals/Streak.h"

namespace {
StoredFamily shownScores{"ScoreType{Trophy}", PreferenceKey::Travels};
StoredFamily tierScores{"ScoreLevel{3}Type{Trophy}", PreferenceKey::Travels};
StoredFamily paidTiers{"LevelDoneType{Trophy}", PreferenceKey::Travels};
StoredFamily breaks{"RESET_SCORE_ACHIEVEMENTType{Trophy}", PreferenceKey::Travels};  // the tier at which a streak broke

StoredFamily::One Score(AchievementType type, int tier) {
    return tier == 0 ? shownScores.Of(type) : tierScores.Of(tier, type);
}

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
        if (tier >= breaks.Of(type)) count += AchievementControl::GetScoreAchiment(type, tier);
    return count;
}

void Refresh(AchievementType type, bool refresh) {
    if (refresh) AchievementControl::scoreIsToBeShown(type);
}

}  // namespace

int AchievementControl::GetScoreAchiment(AchievementType typeAchi, int level) { return Score(typeAchi, level); }

void AchievementControl::SetScoreAchiment(AchievementType typeAchi, int numScore, int level, bool refresh) {
    Score(typeAchi, level) = numScore;
    Refresh(typeAchi, refresh);
}

void AchievementControl::AddScoreAchiment(AchievementType typeAchi, int number, bool refresh) {
    shownScores.Of(typeAchi) += number;
    Refresh(typeAchi, refresh);
}

void AchievementControl::AddScoreAchievement(AchievementType typeAchi, int number, bool refresh) {
    const auto targets = Read(typeAchi, kTargets);
    if (!targets) return;
    const int tier = CurrentTier(typeAchi, *targets);
    SetScoreAchiment(typeAchi, GetScoreAchiment(typeAchi, tier) + number, tier);
    const int shown = GetScoreAchiment(typeAchi);
    const bool brokeAfterATier = breaks.Of(typeAchi).IsThere() && WaitsForItsReward(typeAchi, *targets);
    SetScoreAchiment(typeAchi, brokeAfterATier ? std::max(shown, SinceTheBreak(typeAchi)) : shown + number, 0, refresh);
}

void AchievementControl::GoOnAfterABreak(AchievementType typeAchi) {
    const auto targets = Read(typeAchi, kTargets);
    if (!targets || !breaks.Of(typeAchi).IsThere() || WaitsForItsReward(typeAchi, *targets)) return;
    SetScoreAchiment(typeAchi, SinceTheBreak(typeAchi));
    breaks.Of(typeAchi).Forget();
}

int AchievementControl::GetLevelDoneAchiment(AchievementType typeAchi) { return paidTiers.Of(typeAchi); }
void AchievementControl::SetLevelDoneAchiment(AchievementType typeAchi, int levelDone) {
    paidTiers.Of(typeAchi) = levelDone;
}

void AchievementControl::AchievementReachXStageTimes(int stage, AchievementType typeAchi) {
    const auto stages = Read(typeAchi, kShown);
    const int shown = std::min(GetLevelDoneAchiment(typeAchi) + 1, 3);
    for (const int tier : {1, 2, 3}) {
        if (!stages || stages->at(tier - 1) != stage) continue;
        SetScoreAchiment(typeAchi, GetScoreAchiment(typeAchi, tier) + 1, tier);
        if (tier == shown) AddScoreAchiment(typeAchi, 1);
    }
}

void AchievementControl::OnCheckAndResetAchievement(AchievementType achievementType) {
    const auto targets = Read(achievementType, kTargets);
    if (!targets) return;
    if (!WaitsForItsReward(achievementType, *targets)) SetScoreAchiment(achievementType, 0, 0, true);
    const int tier = CurrentTier(achievementType, *targets);
    SetScoreAchiment(achievementType, 0, tier);
    breaks.Of(achievementType) = tier;
}

void AchievementControl::OnCheckDay() {
    const Deadline day = TimeUtils::OnGetTimeAchievement();
    if (!day.IsDue()) return;
    Deeds::Break(Deed::WinInADay);
    day.Forget();
}

void AchievementControl::OnCheckHappiness() {
    const auto isCounted = [](int trophy) { return GetScoreAchiment(static_cast<AchievementType>(trophy)) > 0; };
    const std::vector<int> trophies = Deeds::Of(Deed::PleaseStaffAllDay, &Counted::trophies);
    if (!Streak::OfGoodMood().IsOver() || std::ranges::none_of(trophies, isCounted)) return;
    if (Streak::hadGoodMood) Streak::hadGoodMood.Forget();
    else Deeds::Break(Deed::PleaseStaffAllDay);
}

int AchievementControl::OnCountLevelTier(int idRestaurant, int tier) {
    int levels = 0;
    for (const Restaurant& restaurant : Restaurants)
        for (int level = restaurant.firstLevel; restaurant.shop == idRestaurant && level <= restaurant.lastLevel;
             ++level)
            if (LevelStars::Of(level) >= tier) ++levels;
    return levels;
}
