// The player's local date and time, which tests can set.
#pragma once

#include <compare>
#include <optional>
#include <string>
#include <string_view>

// A moment on the player's calendar and clock. Compares by time.
struct DateTime {
    int year = 1970;
    int month = 1;
    int day = 1;
    int hour = 0;
    int minute = 0;
    int second = 0;
    int microsecond = 0;

    friend auto operator<=>(const DateTime&, const DateTime&) = default;  // NOLINT(modernize-use-nullptr)

    // Moments and seconds, with fractions: a deadline is now + seconds, a countdown shows deadline - now.
    friend DateTime operator+(const DateTime& moment, double seconds);
    friend DateTime operator-(const DateTime& moment, double seconds) { return moment + -seconds; }
    friend double operator-(const DateTime& later, const DateTime& earlier);

    DateTime PlusDays(int days) const;                            // the same time of day on another day
    DateTime At(int hour, int minute = 0, int second = 0) const;  // another time of day on the same day
    DateTime EndOfDay() const { return At(23, 59, 59); }
    int Weekday() const;  // Sunday 0 ... Saturday 6

    // "2024-05-17 21:30:00": the one form in which dates are stored, whatever the device's region. Drops the
    // fraction of a second. Any other text is no date.
    std::string Text() const;
    static std::optional<DateTime> Parse(std::string_view text);

    // Days since 30 December 1899, with the time of day as the fraction (an OLE automation date), good to a
    // millisecond. A number outside the years 100 to 9999 is no date.
    double OleNumber() const;
    static std::optional<DateTime> FromOleNumber(double number);
    int DayNumber() const;  // counts whole days, to tell one day from another
};

namespace WallClock {
DateTime Now();
void Set(const DateTime& moment);  // from here on the clock stands still and only moves when told to
void Advance(double seconds);
void UseDevice();
}  // namespace WallClock
