// What comes once on each day of the player's calendar: new goals, a notice, videos for a gem. The key holds the day on
// which it came last.
#pragma once

#include <string_view>

struct OnceADay {
    std::string_view key;

    bool IsDue() const;  // it hasn't come today
    void Note() const;   // it has come today
};
