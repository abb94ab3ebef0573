// Days in a row: the next one must be done before tomorrow ends. A clock that was off for some days breaks no streak.
#pragma once

#include "core/storage/Deadline.h"
#include "core/storage/Stored.h"

struct Streak {
    static Deadline OfGoals() { return EndOf(goals.key); }
    static Deadline OfGoodMood() { return EndOf(goodMood.key); }

    // The staff was happy all day, and the streak goes on.
    static inline Stored<bool> hadGoodMood{"completed_all_happiness_tasks", PreferenceKey::Travels};

private:
    static inline Stored<std::string> goals{"time_complete_daily_goal_in_day", PreferenceKey::Travels};
    static inline Stored<std::string> goodMood{"time_complete_all_happiness_task", PreferenceKey::Travels};

    static Deadline EndOf(std::string_view key) {
        const DateTime now = WallClock::Now();
        return {key, now.PlusDays(1).EndOfDay(), now.PlusDays(7)};
    }
};
