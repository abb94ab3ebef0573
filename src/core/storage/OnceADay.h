// What comes once on each day of the player's calendar: new goals, a notice, videos for a gem. Its key holds the day on
// which it came last.
#pragma once

#include "core/storage/Stored.h"

struct OnceADay : StoredKey {
    enum Form : bool { Number, Text };

    OnceADay(std::string_view its, PreferenceKey::Home home, Form form = Number)
        : StoredKey(its, form == Text ? PreferenceKey{"", home} : PreferenceKey{0, home}) {}

    bool IsDue() const;  // today it hasn't happened yet
    void Note() const;   // remembers that it has happened today
};
