// The end of a wait that goes on while nobody plays: for a gift, or the end of a sale. Its date is stored. Its owner
// declares it with its key, and says when a wait that begins now is over:
//
//     const Deadline kSale{"TIME_SALE", PreferenceKey::Travels, [] { return WallClock::Now() + kSixHours; }};
//
//     if (kSale.IsDue()) kSale.Begin();
#pragma once

#include <optional>
#include <string_view>
#include <utility>

#include "core/storage/Stored.h"
#include "engine/stage/Announcement.h"
#include "engine/store/WallClock.h"

// A date under a key, in either of the two forms in which dates are stored: as a text, and as a number (OleNumber).
std::optional<DateTime> StoredDate(std::string_view key);

class Deadline : public StoredKey {
public:
    enum Form : bool { Text, Number };
    using When = DateTime (*)();

    // latest: the longest that this wait can ever be, if that is longer than usual.
    Deadline(std::string_view its, PreferenceKey::Home home, When end, When latest = nullptr, Form form = Text)
        : StoredKey(its, {"", home}), end_(end), latest_(latest ? latest : end), form_(form) {}

    static DateTime Tonight();  // a day's last second belongs to the next

    void Begin() const { Begin(end_()); }
    void Begin(const DateTime& until) const;

    std::optional<DateTime> Date() const { return StoredDate(key); }  // none: nothing is being waited for
    double SecondsLeft() const;                                       // 0 or less: the wait is over, or there is none
    bool IsDue() const { return SecondsLeft() <= 0; }
    bool IsOver() const { return Date() && IsDue(); }  // a wait had begun, and is over

    // For days and weeks that follow each other: the next begins with the first call after the last one's end. True
    // when that has just happened.
    bool BeginNextIfOver() const;

    // Called when the player comes back, or the clock jumps. When a clock that was ahead has been set right, waits that
    // began before would last too long: they begin anew.
    static void FollowClock();
    static inline Announcement<> clockIsFollowed;  // for dates that are no Deadline
    static bool IsTooLate(const std::optional<DateTime>& stored, const DateTime& latest);

private:
    const When end_, latest_;
    const Form form_;

    static inline const Deadline* last_ = nullptr;  // the last one declared; each knows the one before
    const Deadline* const before_ = std::exchange(last_, this);
};
