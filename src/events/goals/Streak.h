// Streaks of days: what keeps one going has to be done again before the next day ends. If the clock was wrong for some
// days, no streak breaks.
#pragma once

#include "core/storage/Deadline.h"

struct Streak {
private:
    static DateTime TomorrowNight() { return WallClock::Now().PlusDays(1).EndOfDay(); }
    static DateTime InAWeek() { return WallClock::Now().PlusDays(7); }

public:
    static inline const Deadline ofGoals{"time_complete_daily_goal_in_day", PreferenceKey::Travels, TomorrowNight,
                                         InAWeek};
    static inline const Deadline ofGoodMood{"time_complete_all_happiness_task", PreferenceKey::Travels, TomorrowNight,
                                            InAWeek};

    // The staff was happy all day, and the streak goes on.
    static inline Stored<bool> hadGoodMood{"completed_all_happiness_tasks", PreferenceKey::Travels};
};
