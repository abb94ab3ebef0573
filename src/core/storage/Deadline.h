// The end of a wait that goes on while nobody plays: for a gift, the end of a sale, a piece that is being built. Its
// date is stored. Its owner declares the key, and says when a wait that begins now is over:
//
//     Stored<std::string> sale{"TIME_ROTATIONAL_SALE_IAP", PreferenceKey::Travels};
//     Deadline Sale() { return {sale.key, WallClock::Now() + kSixHours}; }
//
//     if (Sale().IsDue()) Sale().Begin();
//
// So no date lies further ahead than that, unless the player's clock was ahead when it was stored, and has been set
// right since. Such a wait begins anew when somebody asks for it.
#pragma once

#include <optional>
#include <string_view>

#include "core/storage/Stored.h"
#include "engine/store/WallClock.h"

// A date under a key, in either of the two forms in which dates are stored: as a text, and as a number (OleNumber).
std::optional<DateTime> StoredDate(std::string_view key);

struct Deadline {
    enum Form : bool { Text, Number };

    std::string_view key;
    DateTime end;
    std::optional<DateTime> latest = {};  // for waits that may be longer than usual
    Form form = Text;

    static Deadline Tonight(std::string_view key);  // a day's last second belongs to the next

    void Begin() const { Begin(end); }
    void Begin(const DateTime& until) const;
    void Forget() const;

    std::optional<DateTime> Date() const;  // none: there is no wait
    double SecondsLeft() const;            // 0 or less: it is over, or there is none
    bool IsDue() const { return SecondsLeft() <= 0; }
    bool IsOver() const { return Date() && IsDue(); }  // there was a date, and it has passed

    // For days and weeks that follow each other: the next begins with the first call after the last one's end. True
    // when that has just happened.
    bool BeginNextIfOver() const;

private:
    void BeginAnewIfTooLong() const;
};
