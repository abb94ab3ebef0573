/*
 * Reads, writes and compares the stored dates of waits. FollowClock goes through the chain of all
 * Deadlines and begins anew those that end too late for the present clock.
 */
#include "core/storage/Deadline.h"

#include <fmt/format.h>

#include <charconv>

#include "engine/store/Preferences.h"

std::optional<DateTime> StoredDate(std::string_view key) {
    const std::string text = Preferences::GetString(key);
    const char* end = text.data() + text.size();
    double number = 0;
    const auto [rest, error] = std::from_chars(text.data(), end, number);
    // The number must fill the whole text. In a date such as 2024-05-01 reading stops at the first
    // dash, so it is parsed as text.
    return error == std::errc() && rest == end ? DateTime::FromOleNumber(number) : DateTime::Parse(text);
}

// At 23:59:59 the added second already leads into tomorrow, so the wait ends tomorrow night
// instead of at once.
DateTime Deadline::Tonight() { return (WallClock::Now() + 1).EndOfDay(); }

void Deadline::Begin(const DateTime& until) const {
    Preferences::SetString(key, form_ == Number ? fmt::format("{}", until.OleNumber()) : until.Text());
}

double Deadline::SecondsLeft() const {
    const auto date = Date();
    return date ? *date - WallClock::Now() : 0;
}

bool Deadline::BeginNextIfOver() const {
    // Asked before Begin, which moves the date. A first wait begins here too, but returns false.
    const bool isOver = IsOver();
    if (isOver || !Date()) Begin();
    return isOver;
}

// Under a second beyond the latest end is put down to rounding in the stored form.
bool Deadline::IsTooLate(const std::optional<DateTime>& stored, const DateTime& latest) {
    constexpr double kRounding = 1;
    return stored && *stored - latest >= kRounding;
}

void Deadline::FollowClock() {
    for (const Deadline* one = last_; one; one = one->before_)
        if (IsTooLate(one->Date(), one->latest_())) one->Begin();
    // Comes after the loop, so that listeners find the Deadlines already corrected.
    clockIsFollowed();
}
