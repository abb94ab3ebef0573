// The achievements: counters, each with three tiers to reach. Most only ever grow; those of levels won in a row and
// of days in good mood break.
#pragma once

#include "core/rules/AchievementType.h"
#include "core/rules/Boosters.h"
#include "engine/stage/Announcement.h"

struct AchievementControl {
    static inline Announcement<AchievementType> scoreIsToBeShown;

    // Level 0 is the counter that the player sees. Streaks also count for each tier by itself, levels 1 to 3: those
    // go on after a break while the shown one waits until all that was reached before it is paid. With refresh the
    // screen shows it.
    static int GetScoreAchiment(AchievementType typeAchi, int level = 0);
    static void SetScoreAchiment(AchievementType typeAchi, int numScore, int level = 0, bool refresh = false);
    static void AddScoreAchiment(AchievementType typeAchi, int number, bool refresh = false);
    static void AddScoreAchievement(AchievementType typeAchi, int number, bool refresh = false);  // one of a streak
    static void GoOnAfterABreak(AchievementType typeAchi);  // once everything reached before the break is paid

    static int GetLevelDoneAchiment(AchievementType typeAchi);  // tiers that were paid
    static void SetLevelDoneAchiment(AchievementType typeAchi, int levelDone);

    // One dish of the kind.
    static void AchievementServeBurgers();
    static void AchievementServeCakes();
    static void AchievementServeRolls();
    static void AchievementServeQuesadillas();
    static void AchievementServeTaco();
    static void AchievementServeDonut();
    static void AchievementServeSandwich();
    static void AchievementServePizza();
    static void AchievementServeFish();
    static void AchievementServeLobster();
    static void AchievementServeSudaes();
    static void AchievementServeFloats();
    static void AchievementAndDailyGoalTopping();

    static void AchievementDecorate();
    static void AchievementUseBooster(Booster booster);
    static void AchievementBuyUpgrade(int coins, int gems);
    static void AchievementReachXStageTimes(int stage);

    // The streak is broken. What was reached but isn't paid yet stays for the player to collect.
    static void OnCheckAndResetAchievement(AchievementType achievementType);
    // Breaks the streaks of days at the end of a day; the list of achievements looks after it every few seconds.
    static void OnCheckDay();
    static void OnCheckHappiness();

    // Stars earned in a restaurant, counted as in the shop; and its levels with so many stars or more.
    static int CountAllStarsRestaurant(int restaurantId);
    static int OnCountLevelTier(int idRestaurant, int tier);
    static int TotalStar(int idRestaurant);  // counted as the player comes to them
};
