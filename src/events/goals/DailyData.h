// Today's three goals out of all: which they are, when they give way to new ones, what they pay, and the streak of days
// on which all three were done.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "core/rules/DailyType.h"
#include "core/rules/ModelReward.h"
#include "core/rules/Restaurants.h"
#include "core/storage/OnceADay.h"

struct DailyObject {
    DailyType dailyType{};  // 0: the database lacks the goal's row
    int level1 = 0;         // the number in the goal's text
    int level2 = 0;         // the count that completes the goal
    ModelReward reward;
    int boosters = 0;            // how many boosters the goal pays, of a kind that is drawn each day
    std::vector<int> excludeID;  // goals that don't come on the same day as this one
    int unlockAt = 0;
    int IsEndLess = 0;
    std::string day;  // which of the day's goals it can be: easy, normal, hard

    std::string Member() const { return "Type" + std::to_string(static_cast<int>(dailyType)); }
    std::string Name() const;  // in the player's language
    std::string AlertKey() const;
    int Score() const;  // how much of the count in level2 is done
    bool IsClaimed() const;
    bool IsClaimable() const { return !IsClaimed() && Score() >= level2; }
    ModelReward TodaysReward() const;  // with today's kind of booster, or coins for one that the player hasn't met
};

struct DailyData {
    static constexpr int kWeek = 7;

    static inline const OnceADay newGoals{"TimeDaily", PreferenceKey::Travels, OnceADay::Text};
    static inline Stored<bool> isPicked{"DailyTask", PreferenceKey::Travels};  // today's goals are chosen
    // Today's goals are the first that this player ever gets.
    static inline Stored<bool> isFirstDay{"FirstDayOfGoals", PreferenceKey::Travels};
    static inline Stored<int> easy{"rEasy", PreferenceKey::Travels};
    static inline Stored<int> normal{"rNormal", PreferenceKey::Travels};
    static inline Stored<int> hard{"rHard", PreferenceKey::Travels};
    // How many rewards of today's goals the player can claim.
    static inline Stored<int> toClaim{"numberClaimDaily", PreferenceKey::Travels};

    static inline std::array<DailyObject, kDailyGoals> listDaily;

    static void Load();
    static DailyObject& Of(DailyType goal) { return listDaily.at(static_cast<std::size_t>(goal) - 1); }

    // The newest restaurant whose night shift is paid for and counts for this goal. Null: the goal is reached by day.
    static const Restaurant* NightFor(const DailyObject& goal);

    // True: a new day has begun, and yesterday's goals and counts are deleted.
    static bool CheckResetNewDay();
    // Today's goals: easy, normal and hard. They are picked now, if the day has none yet.
    static std::vector<DailyType> Today();
    static bool CanBeReached(const DailyObject& goal);  // only a goal that this player can reach today is picked
    static int OnGetRandomReward();                     // a kind of booster, 1 to 5

    // Pays the goal, if it is one of today's and not paid yet. True: that was the day's last one, and the streak has
    // grown.
    static bool Claim(const DailyObject& goal);
    // Breaks the streak if a day was missed, and then returns true. The first look after the deadline only takes note
    // of it.
    static bool OnCheckAndResetDailyGoalProgress();

private:
    static void Pick();
    static void ResetNewDay();
};
