// The achievements: counters, each with three tiers to reach. Most counters only ever grow, but those of levels won in
// a row and of days in good mood can break.
#pragma once

#include "core/rules/AchievementType.h"
#include "engine/stage/Announcement.h"
#include "events/goals/CountDeeds.h"

struct AchievementControl {
    static inline Announcement<AchievementType> scoreIsToBeShown;

    // Level 0 is the counter that the player sees. A streak, such as levels won in a row, also has levels 1 to 3, one
    // for each tier. When it breaks, the tier that is played for begins anew at once. Level 0 waits until all earned
    // rewards are claimed, or they would be lost. refresh: an open list of achievements shows the new count.
    static int GetScoreAchiment(AchievementType typeAchi, int level = 0);
    static void SetScoreAchiment(AchievementType typeAchi, int numScore, int level = 0, bool refresh = false);
    static void AddScoreAchiment(AchievementType typeAchi, int number, bool refresh = false);
    static void AddScoreAchievement(AchievementType typeAchi, int number, bool refresh = false);  // counts for a streak
    static void GoOnAfterABreak(AchievementType typeAchi);  // once everything before the break is paid

    static int GetLevelDoneAchiment(AchievementType typeAchi);  // how many tiers were paid
    static void SetLevelDoneAchiment(AchievementType typeAchi, int levelDone);

    // Agreed names for counting one deed.
    static constexpr auto AchievementServeBurgers = Deeds::CountOne<Deed::ServeBurger>;
    static constexpr auto AchievementServeCakes = Deeds::CountOne<Deed::ServeCake>;
    static constexpr auto AchievementServeRolls = Deeds::CountOne<Deed::ServeRoll>;
    static constexpr auto AchievementServeQuesadillas = Deeds::CountOne<Deed::ServeQuesadilla>;
    static constexpr auto AchievementServeTaco = Deeds::CountOne<Deed::ServeTaco>;
    static constexpr auto AchievementServeDonut = Deeds::CountOne<Deed::ServeDonut>;
    static constexpr auto AchievementServeSandwich = Deeds::CountOne<Deed::ServeSandwich>;
    static constexpr auto AchievementServePizza = Deeds::CountOne<Deed::ServePizza>;
    static constexpr auto AchievementServeFish = Deeds::CountOne<Deed::ServeFish>;
    static constexpr auto AchievementServeLobster = Deeds::CountOne<Deed::ServeLobster>;
    static constexpr auto AchievementServeSudaes = Deeds::CountOne<Deed::ServeSundae>;
    static constexpr auto AchievementServeFloats = Deeds::CountOne<Deed::ServeFloat>;
    static constexpr auto AchievementAndDailyGoalTopping = Deeds::CountOne<Deed::ServeTopping>;
    static constexpr auto AchievementDecorate = Deeds::CountOne<Deed::Decorate>;

    // What Deeds::Count and Deeds::Break do for a trophy: a night came to a round, or a streak is broken.
    static void AchievementReachXStageTimes(int stage, AchievementType typeAchi);
    static void OnCheckAndResetAchievement(AchievementType achievementType);

    // Each breaks a streak that the player didn't keep up in time. The map looks after them every few seconds.
    static void BreakWinsOfYesterday();
    static void BreakMissedGoodMood();

    // How many of a restaurant's levels have so many stars or more.
    static int OnCountLevelTier(const Restaurant& restaurant, int tier);
};
