/*
 * Calculates with dates by turning a DateTime into a count of microseconds, changing the count and
 * splitting it up again, so that the calendar carries over into the next minute, month or year.
 * The count knows no zones: a day has 24 hours here even when the device's clock changes for
 * summer. Now follows the device until Set or Advance stores a fixed time, and again after
 * UseDevice.
 */
#include "engine/store/WallClock.h"

#include <fmt/format.h>

#include <charconv>
#include <chrono>
#include <cmath>
#include <ctime>

namespace {
using namespace std::chrono;

using Moment = sys_time<microseconds>;  // the local time, counted as if there were no zones

constexpr sys_days kFirstOleDay = 1899y / December / 30;

// Needs a month from 1 to 12. A day past the end of its month runs on into the next: 30 February
// 2023 counts as 2 March.
Moment ToMoment(const DateTime& t) {
    return sys_days{year{t.year} / t.month / t.day} + hours{t.hour} + minutes{t.minute} + seconds{t.second} +
           microseconds{t.microsecond};
}

DateTime ToDateTime(Moment moment) {
    // Rounds down, not towards zero: before 1970 the count is negative, and the time since
    // midnight must not be.
    const auto midnight = floor<days>(moment);
    const year_month_day date{midnight};
    const hh_mm_ss time{moment - midnight};
    return {static_cast<int>(date.year()),
            static_cast<int>(static_cast<unsigned>(date.month())),
            static_cast<int>(static_cast<unsigned>(date.day())),
            static_cast<int>(time.hours().count()),
            static_cast<int>(time.minutes().count()),
            static_cast<int>(time.seconds().count()),
            static_cast<int>(time.subseconds().count())};
}

DateTime DeviceTime() {
    const auto now = floor<microseconds>(system_clock::now());
    const std::time_t second = system_clock::to_time_t(floor<seconds>(now));
    std::tm local{};
    localtime_r(&second, &local);
    const auto fraction = now - floor<seconds>(now);
    return {local.tm_year + 1900,
            local.tm_mon + 1,
            local.tm_mday,
            local.tm_hour,
            local.tm_min,
            local.tm_sec,
            static_cast<int>(fraction.count())};
}

std::optional<DateTime> fixedTime;
}  // namespace

DateTime operator+(const DateTime& moment, double seconds) {
    // Most fractions aren't exact as a double; rounding makes 0.1 seconds 100000 microseconds.
    return ToDateTime(ToMoment(moment) + round<microseconds>(duration<double>(seconds)));
}

double operator-(const DateTime& later, const DateTime& earlier) {
    return duration<double>(ToMoment(later) - ToMoment(earlier)).count();
}

DateTime DateTime::PlusDays(int count) const { return ToDateTime(ToMoment(*this) + days{count}); }

DateTime DateTime::At(int newHour, int newMinute, int newSecond) const {
    return {year, month, day, newHour, newMinute, newSecond};
}

int DateTime::Weekday() const { return static_cast<int>(weekday{floor<days>(ToMoment(*this))}.c_encoding()); }

std::string DateTime::Text() const {
    return fmt::format("{:04}-{:02}-{:02} {:02}:{:02}:{:02}", year, month, day, hour, minute, second);
}

std::optional<DateTime> DateTime::Parse(std::string_view text) {
    if (text.size() != std::string_view("2024-05-17 21:30:00").size()) return std::nullopt;
    const auto number = [text](int from, int digits) {
        int value = 0;
        std::from_chars(text.data() + from, text.data() + from + digits, value);
        return value;
    };
    // Separators aren't looked at here, and a part without digits reads as 0. The comparison with
    // Text refuses 2024/05/17, and the one by calendar 30 February.
    const DateTime read{number(0, 4), number(5, 2), number(8, 2), number(11, 2), number(14, 2), number(17, 2)};

    // Whether the text was a date: only a valid one comes back unchanged, from the calendar and as text.
    const bool isReal = ToDateTime(ToMoment(read)) == read && read.Text() == text;
    return isReal ? std::optional(read) : std::nullopt;
}

// Noon on 1 January 1900 gives 2.5. Earlier than the first day it goes on below zero: 18:00 on 29
// December 1899 gives -0.25.
double DateTime::OleNumber() const { return duration<double, days::period>(ToMoment(*this) - kFirstOleDay).count(); }

std::optional<DateTime> DateTime::FromOleNumber(double number) {
    constexpr double kYear100 = -657434;
    constexpr double kYear10000 = 2958466;
    // Put this way round, the test refuses NaN as well.
    if (!(number >= kYear100 && number < kYear10000)) return std::nullopt;
    // A third of a day isn't exact as a double; rounding brings it back as 08:00:00, not a moment
    // beside it.
    return ToDateTime(kFirstOleDay + round<milliseconds>(duration<double, days::period>(number)));
}

// Floor keeps days before the first one apart: -0.25 belongs to day -1, not to day 0.
int DateTime::DayNumber() const { return static_cast<int>(std::floor(OleNumber())); }

DateTime WallClock::Now() { return fixedTime ? *fixedTime : DeviceTime(); }
void WallClock::Set(const DateTime& moment) { fixedTime = moment; }
void WallClock::Advance(double seconds) { fixedTime = Now() + seconds; }
void WallClock::UseDevice() { fixedTime.reset(); }
