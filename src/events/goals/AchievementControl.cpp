/*
 * Keeps the stored counters of the achievements and handles streaks that break. A streak has one
 * shown counter and one for each tier; a win is added to the tier being played for, and the shown
 * counter follows. A break clears that tier at once and records it, but leaves the shown counter
 * alone while a reward waits. GoOnAfterABreak later replaces the shown count with what was
 * gathered since. AchievementData::Read supplies targets and claim state, and itself reads its
 * counters through here.
 */
#include "events/goals/AchievementControl.h"

#include <algorithm>
#include <vector>

#include "core/rules/Restaurants.h"
#include "core/storage/Stored.h"
#include "core/storage/TimeUtils.h"
#include "core/wallet/LevelStars.h"
#include "events/goals/AchievementData.h"
#include "events/goals/LevelResult.h"
#include "events/goals/Streak.h"

namespace {
StoredFamily shownScores{"ScoreType{Trophy}", PreferenceKey::Travels};
StoredFamily tierScores{"ScoreLevel{3}Type{Trophy}", PreferenceKey::Travels};
StoredFamily paidTiers{"LevelDoneType{Trophy}", PreferenceKey::Travels};
StoredFamily breaks{"RESET_SCORE_ACHIEVEMENTType{Trophy}", PreferenceKey::Travels};  // the tier at which a streak broke

StoredFamily::One Score(AchievementType type, int tier) {
    return tier == 0 ? shownScores.Of(type) : tierScores.Of(tier, type);
}

// The first tier whose own counter is below its target. With targets 3, 5 and 10 and tier counters
// 3, 1 and 0 this is tier 2. Once tiers 1 and 2 are full it stays at 3, even if the third is full
// too.
int CurrentTier(const AchievementObj& one) {
    for (const int tier : {1, 2})
        if (AchievementControl::GetScoreAchiment(one.archivnetType, tier) < one.level[tier - 1]) return tier;
    return 3;
}

// Adds up the tier counters from the broken tier upwards: after a break at tier 2, the counters of
// tiers 2 and 3. Both callers first make sure that a break is recorded.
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

// Changes the shown counter alone. Streaks need AddScoreAchievement, which keeps the tier counters
// in step.
void AchievementControl::AddScoreAchiment(AchievementType typeAchi, int number, bool refresh) {
    shownScores.Of(typeAchi) += number;
    Refresh(typeAchi, refresh);
}

void AchievementControl::AddScoreAchievement(AchievementType typeAchi, int number, bool refresh) {
    const auto one = AchievementData::Read(typeAchi);
    if (!one) return;
    const int tier = CurrentTier(*one);
    SetScoreAchiment(typeAchi, GetScoreAchiment(typeAchi, tier) + number, tier);
    const int shown = one->scoreCurrent;
    const bool brokeAfterATier = breaks.Of(typeAchi).IsThere() && one->IsClaimable();
    // The tier counter was raised above, so SinceTheBreak includes this win. If 4 is shown with a
    // reward waiting and there has been one win since the break, max(4, 1) keeps 4. The shown
    // count grows again when the new streak passes it.
    SetScoreAchiment(typeAchi, brokeAfterATier ? std::max(shown, SinceTheBreak(typeAchi)) : shown + number, 0, refresh);
}

void AchievementControl::GoOnAfterABreak(AchievementType typeAchi) {
    const auto one = AchievementData::Read(typeAchi);
    if (!one || !breaks.Of(typeAchi).IsThere() || one->IsClaimable()) return;
    SetScoreAchiment(typeAchi, SinceTheBreak(typeAchi));
    // Must come last, because SinceTheBreak needs the recorded tier.
    breaks.Of(typeAchi).Forget();
}

int AchievementControl::GetLevelDoneAchiment(AchievementType typeAchi) { return paidTiers.Of(typeAchi); }
void AchievementControl::SetLevelDoneAchiment(AchievementType typeAchi, int levelDone) {
    paidTiers.Of(typeAchi) = levelDone;
}

void AchievementControl::AchievementReachXStageTimes(int stage, AchievementType typeAchi) {
    const auto one = AchievementData::Read(typeAchi);
    // Counts a round only if it is exactly one of the achievement's goals; rounds in between add
    // nothing.
    if (one && std::ranges::count(one->goal, stage) > 0) AddScoreAchiment(typeAchi, 1);
}

void AchievementControl::OnCheckAndResetAchievement(AchievementType achievementType) {
    const auto one = AchievementData::Read(achievementType);
    if (!one) return;
    // An unclaimed reward depends on the shown count, so that count is cleared only when nothing
    // waits.
    if (!one->IsClaimable()) SetScoreAchiment(achievementType, 0, 0, true);
    const int tier = CurrentTier(*one);
    SetScoreAchiment(achievementType, 0, tier);
    breaks.Of(achievementType) = tier;
}

void AchievementControl::BreakWinsOfYesterday() {
    const Deadline& day = TimeUtils::OnGetTimeAchievement();
    if (!day.IsDue()) return;
    Deeds::Break(Deed::WinInADay);
    // The break has now been carried out. If the mark stayed, the next claim would break the new
    // streak once more.
    LevelResult::hasLost.Forget();
    day.Forget();
}

void AchievementControl::BreakMissedGoodMood() {
    const auto isCounted = [](int trophy) { return GetScoreAchiment(static_cast<AchievementType>(trophy)) > 0; };
    const std::vector<int> trophies = Deeds::Of(Deed::PleaseStaffAllDay, &Counted::trophies);
    // With every counter at zero there is nothing to lose, and hadGoodMood is left unspent.
    if (!Streak::ofGoodMood.IsOver() || std::ranges::none_of(trophies, isCounted)) return;
    // A stored hadGoodMood spares the streak for this call and is used up by it; without one the
    // streak breaks.
    if (Streak::hadGoodMood) Streak::hadGoodMood.Forget();
    else Deeds::Break(Deed::PleaseStaffAllDay);
}

int AchievementControl::OnCountLevelTier(const Restaurant& restaurant, int tier) {
    int levels = 0;
    // Both ends belong to the restaurant. Three levels with 3, 1 and 2 stars give 2 for tier 2.
    for (int level = restaurant.firstLevel; level <= restaurant.lastLevel; ++level)
        if (LevelStars::Of(level) >= tier) ++levels;
    return levels;
}
